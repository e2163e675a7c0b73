import { useLayoutEffect, useRef, useState } from "react";
import {
  ActivityIndicator,
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { RemotePicture, type RemotePictureProps } from "./RemotePicture";

type Props = {
  source?: ImageSourcePropType;
  resizeMode?: RemotePictureProps["resizeMode"];
  tintColor?: ColorValue;
  accessibilityLabel?: string;
  style?: StyleProp<ImageStyle>;
};

const LOGO = AppImages.IC_RUVIZI_MEDIUM_WHITE_BLACK;

/** How long to wait before the spinner shows. Most pictures come from the device's cache, and need none. */
const PATIENCE_MS = 150;

/**
 * A picture with the logo and a spinner in its place until it has loaded. If it cannot be loaded, the logo stays. A new
 * `source` has no effect: in lists, use the address as the `key`.
 */
export function OBImage({ source: firstSource = LOGO, resizeMode, tintColor, accessibilityLabel, style }: Props) {
  const [source, setSource] = useState(isNowhere(firstSource) ? LOGO : firstSource);
  const [isSlow, setIsSlow] = useState(false);
  const patience = useRef<ReturnType<typeof setTimeout>>(undefined);

  // A layout effect, to begin before the picture can have loaded.
  useLayoutEffect(() => {
    patience.current = setTimeout(setIsSlow, PATIENCE_MS, true);
    return () => clearTimeout(patience.current);
  }, []);

  function endWaiting() {
    clearTimeout(patience.current);
    setIsSlow(false);
  }

  const isLogoInstead = source === LOGO && firstSource !== LOGO;
  const { resizeMode: styledMode, tintColor: styledTint, ...frame } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={[styles.frame, frame]}>
      {isSlow && (
        <View style={styles.waiting}>
          <Image source={LOGO} style={styles.logo} />
          <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D_A25} />
        </View>
      )}
      <RemotePicture
        source={source}
        resizeMode={isLogoInstead ? "contain" : ((resizeMode ?? styledMode) as RemotePictureProps["resizeMode"])}
        tintColor={isLogoInstead ? undefined : (tintColor ?? styledTint)}
        accessibilityLabel={accessibilityLabel}
        onLoad={endWaiting}
        onError={() => {
          setSource(LOGO);
          endWaiting();
        }}
      />
    </View>
  );
}

/** An empty address loads nothing, and does not report an error either. */
const isNowhere = (source: ImageSourcePropType) =>
  typeof source === "object" && !Array.isArray(source) && "uri" in source && !source.uri;

const styles = StyleSheet.create({
  // Round corners cut the picture.
  frame: { overflow: "hidden" },
  waiting: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  logo: { ...StyleSheet.absoluteFill, width: "100%", height: "100%", resizeMode: "contain" },
});
