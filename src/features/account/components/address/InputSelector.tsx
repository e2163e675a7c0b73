import { Image, StyleSheet } from "react-native";
import { AppImages } from "#/ui/theme/AppImages";
import { OBAppPopupMenu, type PopupMenuButton } from "#/ui/widgets/OBAppPopupMenu";
import { MyPersonalDataTextInput } from "../MyPersonalDataTextInput";

type Props = {
  label: string;
  /** The text of the choice made. */
  value?: string;
  list: PopupMenuButton[];
  isLoading?: boolean;
  disabled?: boolean;
  error?: string;
};

/** A field whose value is picked from a list. It stays closed while there is nothing to choose between. */
export function InputSelector({ label, value, list, isLoading, disabled, error }: Props) {
  const isClosed = disabled || list.length < 2;
  return (
    <OBAppPopupMenu
      buttons={list}
      disabled={isClosed}
      accessibilityLabel={[label, value, error].filter(Boolean).join(". ")}
    >
      <MyPersonalDataTextInput
        label={label}
        value={value}
        error={error}
        isLoading={isLoading}
        disabled={disabled}
        isPressed
        renderRightAccessory={
          isClosed ? undefined : () => <Image source={AppImages.IC_ARROW_DOWN} style={styles.arrow} />
        }
      />
    </OBAppPopupMenu>
  );
}

const styles = StyleSheet.create({ arrow: { width: 14, height: 14, resizeMode: "contain" } });
