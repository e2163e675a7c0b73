import { Platform, StyleSheet, Switch } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";

export type OBSwitchProps = {
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  accessibilityLabel?: string;
};

/** The phone's own switch in the app's colours. */
export function OBSwitch(props: OBSwitchProps) {
  return (
    <Switch
      {...props}
      trackColor={{ false: AppColors.GREY_9997A2, true: AppColors.ORANGE_F8951D }}
      thumbColor={AppColors.WHITE_FFF}
      ios_backgroundColor={AppColors.GREY_9997A2}
      style={[Platform.OS === "ios" && styles.smaller, props.disabled && styles.off]}
    />
  );
}

const styles = StyleSheet.create({
  // Stands where its parent wants it: by itself React Native's switch for iOS goes to the start.
  smaller: { alignSelf: "auto", transform: [{ scale: 0.8 }], transformOrigin: "top right" },
  off: { opacity: 0.5 },
});
