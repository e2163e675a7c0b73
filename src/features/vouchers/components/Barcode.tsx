import { StyleSheet, Text, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { toEan13Bars } from "../services/toEan13Bars";

const BAR_WIDTH = 3;
const BAR_HEIGHT = 150;

/** Till scanners read it from the screen. What is no valid EAN-13 shows its characters alone. */
export function Barcode({ value }: { value: string }) {
  const bars = toEan13Bars(value);
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={[...value].join(" ")} style={styles.code}>
      {bars && (
        <Svg width={bars.length * BAR_WIDTH} height={BAR_HEIGHT} aria-hidden>
          <Path d={toPath(bars)} fill={AppColors.BLACK_000} />
        </Svg>
      )}
      <Text allowFontScaling={false} style={styles.characters}>
        {value}
      </Text>
    </View>
  );
}

/** Dark modules beside each other make one bar, so that no light shines through between them. */
const toPath = (bars: string) =>
  [...bars.matchAll(/1+/g)]
    .map(({ 0: bar, index }) => `M${index * BAR_WIDTH} 0h${bar.length * BAR_WIDTH}v${BAR_HEIGHT}H${index * BAR_WIDTH}z`)
    .join("");

const styles = StyleSheet.create({
  code: { alignItems: "center", gap: 8 },
  characters: { ...textStyles.body, fontSize: 20, lineHeight: 26, letterSpacing: 4 },
});
