/*
 * Greets a member by name and puts a notification icon at the end of the row. The caller owns the
 * state: it tells whether there is something new, and the header turns that into a red dot for the
 * eye and a different label for screen readers. The title is joined into one string, so LogoHeader
 * styles it and marks it as a header.
 */
import { useState } from "react";
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { generationMark } from "../services/memberGeneration";
import { LogoHeader } from "./LogoHeader";

type IconProps = {
  image: ImageSourcePropType;
  /**
   * Only shows or hides the dot. It does not change the spoken label, which the caller has to pass
   * along with it.
   */
  showUpdateState: boolean;
  onPress: () => void;
  /** The icon's own name unless given. */
  accessibilityLabel?: string;
};

/** An icon with a red dot while there is something new behind it. */
export function IconButtonWithUpdateCircle({ image, showUpdateState, onPress, accessibilityLabel }: IconProps) {
  return (
    <View>
      <OBTouchableImage source={image} onPress={onPress} accessibilityLabel={accessibilityLabel} />
      {showUpdateState && <View style={styles.dot} />}
    </View>
  );
}

type Props = {
  name: string;
  hasNewNotifications: boolean;
  onPressNotificationIcon: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Greets the member, with the way to the notifications. */
export function UserWelcomeHeader({ name, hasNewNotifications, onPressNotificationIcon, style }: Props) {
  // Read once per mount. It is appended to the greeting without a separator, so any space between
  // the two has to come from the mark itself. Unlike the visitor's header, this one only shows it
  // and offers no switch.
  const [mark] = useState(generationMark);
  return (
    <LogoHeader
      leftIcon={AppImages.IC_RUVIZI_LOGO_CIRCLE_FILL}
      title={TR(I18nConstants.TR_HOLA_PLACEHOLDER, name) + mark}
      rightComponent={
        <IconButtonWithUpdateCircle
          image={AppImages.IC_NOTIFICATIONS}
          showUpdateState={hasNewNotifications}
          onPress={onPressNotificationIcon}
          accessibilityLabel={hasNewNotifications ? spoken("NEW_NOTIFICATIONS") : undefined}
        />
      }
      style={style}
    />
  );
}

/**
 * The negative offsets push the dot slightly over the icon's upper right corner. As it lies on
 * top, pointerEvents "none" is needed to let a press there reach the icon. The radius of 6 is half
 * of the 12 point side, which makes it a circle.
 */
const styles = StyleSheet.create({
  dot: {
    position: "absolute",
    top: -4,
    right: -3,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: AppColors.WHITE_FFF,
    backgroundColor: AppColors.RED_EA4D37,
    pointerEvents: "none",
  },
});
