import { type ReactNode, useRef, useState } from "react";
import {
  type GestureResponderEvent,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBSafeAreaView } from "./OBSafeAreaView";
import { OBSearchTextField } from "./OBSearchTextField";
import { OBTouchableImage } from "./OBTouchableImage";
import { ToolbarTitle } from "./ToolbarTitle";

type Press = (event: GestureResponderEvent) => void;

type Props = {
  style?: StyleProp<ViewStyle>;
  imgLeftEnabled?: boolean;
  imgLeftSource?: ImageSourcePropType;
  imgLeftStyle?: StyleProp<ImageStyle>;
  touchableLeftStyle?: StyleProp<ViewStyle>;
  /** Takes the place of going back. */
  imgLeftOnPress?: Press;
  title?: string;
  txtCenterStyle?: StyleProp<TextStyle>;
  imgRightEnabled?: boolean;
  imgRightSource?: ImageSourcePropType;
  imgRightStyle?: StyleProp<ImageStyle>;
  touchableRightStyle?: StyleProp<ViewStyle>;
  imgRightOnPress?: Press;
  /** Says what the right picture does, where the picture has no common name. */
  imgRightLabel?: string;
  /** Draws the whole right part, also while searching. */
  rightCustomComponent?: () => ReactNode;
  /** The right picture turns the title into a search field. */
  searchModeEnabled?: boolean;
  searchPlaceholder?: string;
  onSearchTextChange?: (text: string) => void;
  onSubmitSearchText?: (text: string) => void;
};

/** The head of a screen. */
export function OBToolbar({
  style,
  imgLeftEnabled = true,
  imgLeftSource = AppImages.IC_ARROW_TO_LEFT,
  imgLeftStyle,
  touchableLeftStyle,
  imgLeftOnPress,
  title = "title prop not passed",
  txtCenterStyle,
  imgRightEnabled = false,
  imgRightSource = AppImages.IC_SEARCH,
  imgRightStyle,
  touchableRightStyle,
  imgRightOnPress,
  imgRightLabel,
  rightCustomComponent,
  searchModeEnabled = false,
  searchPlaceholder,
  onSearchTextChange,
  onSubmitSearchText,
}: Props) {
  const [searchMode, setSearchMode] = useState(false);
  const [searchText, setSearchText] = useState("");
  /** A title that does not fit in the middle of the bar gets whatever its neighbours leave. */
  const [longTitle, setLongTitle] = useState<string>();
  const field = useRef<TextInput>(null);

  function switchSearchMode(isOn: boolean) {
    animateNextLayout("easeInEaseOut");
    setSearchMode(isOn);
    setSearchText("");
  }

  function pressLeft(event: GestureResponderEvent) {
    if (searchMode) switchSearchMode(false);
    else if (imgLeftOnPress) imgLeftOnPress(event);
    else goBack();
  }

  const slot = title !== longTitle && [styles.slot, !!rightCustomComponent && styles.slotForText];
  return (
    <OBSafeAreaView style={[styles.bar, style]}>
      <View style={styles.row}>
        <View style={searchMode ? styles.slot : imgLeftEnabled && slot}>
          {imgLeftEnabled && (
            <OBTouchableImage
              source={imgLeftSource}
              onPress={pressLeft}
              style={[imgLeftSource === AppImages.IC_CLOSE ? styles.cross : styles.arrow, imgLeftStyle]}
              touchableStyle={touchableLeftStyle}
            />
          )}
        </View>
        {searchMode ? (
          <OBSearchTextField
            ref={field}
            style={styles.searchField}
            searchText={searchText}
            searchPlaceholder={searchPlaceholder ?? TR(I18nConstants.TR_LOCALIDAD)}
            onSearchTextChange={(text) => {
              setSearchText(text);
              onSearchTextChange?.(text);
            }}
            onSubmitSearchText={() => onSubmitSearchText?.(searchText)}
            onPressRightImage={() => {
              setSearchText("");
              field.current?.focus();
            }}
          />
        ) : (
          <ToolbarTitle title={title} onTooLong={() => setLongTitle(title)} style={[styles.title, txtCenterStyle]} />
        )}
        {rightCustomComponent ? (
          <View style={[slot, styles.right]}>{rightCustomComponent()}</View>
        ) : (
          !searchMode && (
            <View style={[slot, styles.right]}>
              {(imgRightEnabled || searchModeEnabled) && (
                <OBTouchableImage
                  source={imgRightSource}
                  onPress={searchModeEnabled ? () => switchSearchMode(true) : imgRightOnPress}
                  accessibilityLabel={imgRightLabel}
                  style={imgRightStyle}
                  touchableStyle={touchableRightStyle}
                />
              )}
            </View>
          )
        )}
      </View>
    </OBSafeAreaView>
  );
}

const styles = StyleSheet.create({
  bar: { width: "100%", backgroundColor: AppColors.WHITE_FFF },
  row: { minHeight: 55, flexDirection: "row", alignItems: "center", paddingHorizontal: 15 },
  // Both sides are equally wide, so that the title stands in the middle of the screen.
  slot: { minWidth: 29, alignItems: "flex-start" },
  slotForText: { minWidth: 68 },
  right: { alignItems: "flex-end" },
  arrow: { tintColor: AppColors.ORANGE_F8951D },
  cross: { width: 16, height: 16, tintColor: AppColors.ORANGE_F8951D },
  title: { flex: 1, textAlign: "center", marginHorizontal: 5 },
  searchField: { flex: 1, height: 40 },
});
