import { type RefObject, useEffect, useEffectEvent, useState } from "react";
import { Animated, Platform, type ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { TR } from "#/i18n/TR";
import { useClosedByBack } from "#/ui/layout/useClosedByBack";
import { TopLayer } from "#/ui/overlay/TopLayer";
import { AppColors } from "#/ui/theme/AppColors";
import { CopilotToolTip } from "./CopilotToolTip";
import { measureStep, type StepPlace } from "./measureStep";
import type { Step } from "./TourContext";

/** Light left around the highlighted element. */
const MARGIN = 5;
const RADIUS = 10;

type Props = {
  steps: Step[];
  screen: RefObject<View | null>;
  scroll?: RefObject<ScrollView | null>;
  onEnd: () => void;
};

/** Dims the screen around one step after the other and says what it is. */
export function TourOverlay({ steps, screen, scroll, onEnd }: Props) {
  const [index, setIndex] = useState(0);
  const [shown, setShown] = useState<{ step: Step; place: StepPlace }>();
  const { width, height } = useWindowDimensions();
  const [opacity] = useState(() => new Animated.Value(0));
  const step = steps[index];

  const end = useEffectEvent(onEnd);
  useClosedByBack(onEnd);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a turned device puts the step elsewhere
  useEffect(() => {
    let isCurrent = true;
    if (step.view.current && screen.current) {
      measureStep(step.view.current, screen.current, scroll?.current).then(
        (place) => isCurrent && setShown({ step, place }),
      );
    } else end();
    return () => {
      isCurrent = false;
    };
  }, [step, screen, scroll, width, height]);

  const isShown = shown !== undefined;
  useEffect(() => {
    if (isShown)
      Animated.timing(opacity, { toValue: 1, duration: 200, useNativeDriver: Platform.OS !== "web" }).start();
  }, [isShown, opacity]);

  if (!shown) return null;
  const { place } = shown;
  const text = TR(shown.step.textKey);
  const spaceBelow = place.screenHeight - place.y - place.height;
  const box =
    place.y > spaceBelow ? { bottom: place.screenHeight - place.y + 15 } : { top: place.y + place.height + 15 };
  return (
    <TopLayer onEscape={onEnd} aria-label={text}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <Svg width={place.screenWidth} height={place.screenHeight} aria-hidden>
          <Path
            d={`M0 0H${place.screenWidth}V${place.screenHeight}H0Z ${outline(place)}`}
            fill={AppColors.COLOR_BACKGROUND_APP_DIALOG_MODAL}
            fillRule="evenodd"
          />
        </Svg>
        <View style={[styles.box, box]}>
          <CopilotToolTip
            currentStep={{ text }}
            isLastStep={shown.step === steps.at(-1)}
            handleNext={() => setIndex(steps.indexOf(shown.step) + 1)}
            handleStop={onEnd}
          />
        </View>
      </Animated.View>
    </TopLayer>
  );
}

/** A frame with round corners around the element, as an SVG path. */
function outline({ x, y, width, height }: StepPlace) {
  const corner = (dx: number, dy: number) => `a${RADIUS} ${RADIUS} 0 0 1 ${dx} ${dy}`;
  const across = width + 2 * (MARGIN - RADIUS);
  const down = height + 2 * (MARGIN - RADIUS);
  return [
    `M${x - MARGIN + RADIUS} ${y - MARGIN}`,
    `h${across}${corner(RADIUS, RADIUS)}`,
    `v${down}${corner(-RADIUS, RADIUS)}`,
    `h${-across}${corner(-RADIUS, -RADIUS)}`,
    `v${-down}${corner(RADIUS, -RADIUS)}Z`,
  ].join("");
}

const styles = StyleSheet.create({
  box: {
    position: "absolute",
    left: 15,
    right: 15,
    padding: 15,
    paddingBottom: 0,
    borderRadius: 10,
    backgroundColor: AppColors.WHITE_FFF,
  },
});
