import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "../theme/AppColors";
import { AppImages } from "../theme/AppImages";
import { AppTextField } from "./AppTextField";
import { OBTouchableImage } from "./OBTouchableImage";

type Props = ComponentProps<typeof AppTextField> & {
  /** The password can be read. */
  isVisible: boolean;
  onChangeVisible: () => void;
  /** Stands at the right of the eye. */
  children?: ReactNode;
};

/** A field whose text is hidden until the eye at its end is pressed. */
export function PasswordField({ isVisible, onChangeVisible, children, ...field }: Props) {
  const renderIcons = () => (
    <View style={styles.icons}>
      <OBTouchableImage
        source={AppImages.IC_SHOW_PASSWORD}
        onPress={onChangeVisible}
        style={{ tintColor: isVisible ? AppColors.ORANGE_F8951D : AppColors.GREY_3A3A41_A40 }}
        accessibilityLabel={`${TR(I18nConstants.TR_VER)}: ${field.label}`}
        touchableProps={{ accessibilityRole: "switch", "aria-checked": isVisible }}
      />
      {children}
    </View>
  );
  return (
    <AppTextField
      autoComplete="current-password"
      autoCapitalize="none"
      autoCorrect={false}
      spellCheck={false}
      {...field}
      secureTextEntry={!isVisible}
      renderRightAccessory={renderIcons}
    />
  );
}

const styles = StyleSheet.create({ icons: { flexDirection: "row", gap: 15, paddingLeft: 10 } });
