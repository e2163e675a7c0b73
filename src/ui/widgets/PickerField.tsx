import { Image, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { AppTextField } from "./AppTextField";
import { OBAppPopupMenu, type PopupMenuButton } from "./OBAppPopupMenu";

type Props = {
  label: string;
  /** The text of the choice made. */
  value?: string;
  /** The choices; their texts tell them apart. */
  list: PopupMenuButton[];
  /** Runs in place of opening the list, for choices that are not loaded yet. */
  onPressEmpty?: () => void;
  isLoading?: boolean;
  disabled?: boolean;
  error?: string;
  /** The label stays above the field also while nothing is picked. */
  keepsLabelAbove?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A field whose value is picked from a list. It stays closed while there is nothing to choose between. */
export function PickerField({ list, onPressEmpty, disabled, style, ...field }: Props) {
  const { label, value = "", error } = field;
  const isEmpty = list.length === 0 && !!onPressEmpty;
  const isClosed = disabled || (!isEmpty && list.length < 2);
  return (
    <OBAppPopupMenu
      buttons={list}
      current={value}
      disabled={isClosed}
      blockPressFunction={isEmpty ? onPressEmpty : undefined}
      accessibilityLabel={[label, value, error].filter(Boolean).join(". ")}
      triggerOuterWrapper={style}
    >
      <AppTextField
        {...field}
        value={value}
        editable={!disabled}
        isPressed
        renderRightAccessory={
          isClosed ? undefined : () => <Image source={AppImages.IC_ARROW_DOWN} style={styles.arrow} />
        }
      />
    </OBAppPopupMenu>
  );
}

const styles = StyleSheet.create({
  arrow: { width: 14, height: 14, resizeMode: "contain", tintColor: AppColors.GREY_8E8E9A },
});
