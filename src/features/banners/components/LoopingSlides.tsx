import { useIsFocused } from "@react-navigation/native";
import {
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { Platform, ScrollView, type StyleProp, View, type ViewStyle } from "react-native";
import { currentAppState, onAppStateChange } from "#/platform/appState";
import { isFocusedByKey } from "#/ui/layout/keyFocus";
import { useReducedMotion } from "#/ui/layout/reducedMotion";
import { useAfterFirstFrame } from "#/ui/layout/useAfterFirstFrame";

type Props = {
  count: number;
  /** The distance from slide to slide. The rest of the slider's width shows their neighbours. */
  itemWidth: number;
  sliderWidth: number;
  renderSlide: (index: number) => ReactNode;
  /** Called when another slide has come to rest in the middle. */
  onShow: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
};

const FIRST_PAUSE_MS = 1000;
const PAUSE_MS = 5000;
/** Without scrolling for this long the slides are at rest. */
const REST_MS = 60;

/** How many slides are repeated at either end, for the row to go on there. At rest it jumps back to the real ones. */
const COPIES = 2;

// In a browser, styles alone make slides snap into place.
const snapping = (Platform.OS === "web" ? { scrollSnapType: "x mandatory" } : {}) as ViewStyle;
const snappingSlide = (Platform.OS === "web" ? { scrollSnapAlign: "center" } : {}) as ViewStyle;

const isAppInFront = () => currentAppState() !== "background";

/** Slides that move on by themselves, and begin again after the last one. They stop while nobody can see them. */
export function LoopingSlides({ count, itemWidth, sliderWidth, renderSlide, onShow, style, contentStyle }: Props) {
  const row = useRef<ScrollView>(null);
  const shown = useRef(0);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isTouched, setIsTouched] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const isScreenInFront = useIsFocused();
  const isInFront = useSyncExternalStore(onAppStateChange, isAppInFront);
  const isStill = useReducedMotion();
  // The first slide is drawn before the others.
  const drawn = useAfterFirstFrame() ? count : 1;

  const isLooping = count > 1;
  const copies = isLooping ? COPIES : 0;
  const places = Array.from({ length: count + 2 * copies }, (_, place) => place - copies);
  const slideAt = (place: number) => ((place % count) + count) % count;

  const goTo = (place: number, animated: boolean) =>
    row.current?.scrollTo({ x: (place + copies) * itemWidth, animated });

  useLayoutEffect(() => {
    shown.current = Math.min(shown.current, count - 1);
    row.current?.scrollTo({ x: (shown.current + copies) * itemWidth, animated: false });
  }, [count, copies, itemWidth]);

  const showNext = useEffectEvent(() => goTo(shown.current + 1, true));
  const isPlaying = isLooping && isInFront && isScreenInFront && !isStill && !isTouched && !isFocused;
  useEffect(() => {
    if (!isPlaying) return;
    let turns: ReturnType<typeof setInterval> | undefined;
    const start = setTimeout(() => {
      turns = setInterval(() => showNext(), PAUSE_MS);
    }, FIRST_PAUSE_MS);
    return () => {
      clearTimeout(start);
      clearInterval(turns);
    };
  }, [isPlaying]);

  useEffect(() => () => clearTimeout(rest.current), []);

  function settle(x: number) {
    const place = Math.round(x / itemWidth) - copies;
    const slide = slideAt(place);
    if (place !== slide) goTo(slide, false);
    if (slide !== shown.current) onShow(slide);
    shown.current = slide;
  }

  function follow(x: number) {
    clearTimeout(rest.current);
    if (!isTouched && isLooping) rest.current = setTimeout(settle, REST_MS, x);
  }

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEnabled={isLooping}
      snapToInterval={itemWidth}
      decelerationRate={0.4}
      disableIntervalMomentum
      removeClippedSubviews
      contentOffset={{ x: copies * itemWidth, y: 0 }}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      onTouchStart={() => setIsTouched(true)}
      onTouchEnd={() => setIsTouched(false)}
      onTouchCancel={() => setIsTouched(false)}
      onFocus={({ target }) => setIsFocused(isFocusedByKey(target))}
      onBlur={() => setIsFocused(false)}
      style={[snapping, { width: sliderWidth }, style]}
      contentContainerStyle={[{ paddingHorizontal: (sliderWidth - itemWidth) / 2 }, contentStyle]}
    >
      {places.map((place) => {
        const slide = slideAt(place);
        const isCopy = place !== slide;
        return (
          <View
            key={place}
            // A browser does not scroll to a neighbour whose edge is visible already.
            onFocus={({ target }) => isFocusedByKey(target) && goTo(place, !isStill)}
            style={[snappingSlide, { width: itemWidth }]}
            aria-hidden={isCopy}
            {...{ inert: isCopy }}
          >
            {(slide < drawn || place === 0) && renderSlide(slide)}
          </View>
        );
      })}
    </ScrollView>
  );
}
