import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import {
  Animated,
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useReducedMotion } from "#/ui/layout/reducedMotion";
import type { PlaceholderTexts } from "../model/PlaceholderTexts";
import { asUserGetPlaceholder } from "../use-cases/searchTexts";

type Props = {
  style?: StyleProp<ViewStyle>;
  fixedTextStyle?: StyleProp<TextStyle>;
  dynamicTextStyle?: StyleProp<TextStyle>;
};

const SHOWN_MS = 4350;
const FADE_MS = 325;
/** Larger texts would be cut off before they say what can be searched for. */
const LARGEST_TEXT = 1.2;

/** What can be searched for, one example after the other. */
export function Placeholder({ style, fixedTextStyle, dynamicTextStyle }: Props) {
  const [texts, setTexts] = useState<PlaceholderTexts>();
  const [index, setIndex] = useState(0);
  const [opacity] = useState(() => new Animated.Value(1));
  const isMotionReduced = useReducedMotion();
  const isInFront = useIsFocused();
  const count = texts?.dynamicPlaceholder.length ?? 0;

  useEffect(() => {
    // A single example would have nothing to change places with.
    const show = (found: PlaceholderTexts) => found.dynamicPlaceholder.length > 1 && setTexts(found);
    asUserGetPlaceholder().then(show, () => {});
  }, []);

  useEffect(() => {
    // While another screen lies above, the fade would only take time from it.
    if (!count || isMotionReduced || !isInFront) return;
    opacity.setValue(1);
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver: Platform.OS !== "web" });
    const turns = setInterval(
      () => {
        fade(0).start(({ finished }) => {
          if (!finished) return;
          setIndex((shown) => (shown + 1) % count);
          fade(1).start();
        });
      },
      SHOWN_MS + 2 * FADE_MS,
    );
    return () => {
      clearInterval(turns);
      opacity.stopAnimation();
    };
  }, [count, isMotionReduced, isInFront, opacity]);

  return (
    <View style={[styles.row, style]}>
      <Text style={fixedTextStyle} maxFontSizeMultiplier={LARGEST_TEXT}>
        {`${texts?.fixedPlaceholder || TR(I18nConstants.TR_BUSCAR_PRODUCTOS)} `}
      </Text>
      {!!count && (
        <Animated.Text numberOfLines={1} maxFontSizeMultiplier={LARGEST_TEXT} style={[dynamicTextStyle, { opacity }]}>
          {texts?.dynamicPlaceholder[index]}
        </Animated.Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row" } });
