import {
  type ReactNode,
  type Ref,
  useDeferredValue,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { useAppSize } from "#/ui/layout/useAppSize";

export type SwipePagerHandle = { goTo: (index: number) => void };

type Props = {
  /** Shows a page without a swipe. */
  ref?: Ref<SwipePagerHandle>;
  count: number;
  /** The page on the screen, as `onChange` has told it. */
  index: number;
  onChange: (index: number) => void;
  /** How many pages are drawn at either side of the visible one. Those further away are removed. */
  ahead: number;
  /** Keeps every page that was drawn once, with all that was done on it. */
  keepsPages?: boolean;
  renderPage: (index: number, isShown: boolean) => ReactNode;
};

/** How far a resting page may lie from its place, in points: screens round. */
const TOLERANCE = 1;

/** After this long Android has given the pages their new width. */
const WIDENING_MS = 100;

/** How many pages an arrow key moves on. */
const STEPS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

const isBrowser = Platform.OS === "web";

/** Pages side by side, one at a time on the screen, however many there are. */
export function SwipePager({ ref, count, index, onChange, ahead, keepsPages = false, renderPage }: Props) {
  const { width } = useAppSize();
  const scroller = useRef<ScrollView>(null);
  /** The page that came to rest last. */
  const rested = useRef(index);
  const [firstOffset] = useState({ x: index * width, y: 0 });

  /** Ahead of `index` while somebody swipes on before a page has come to rest. */
  const [nearest, setNearest] = useState(index);

  // The page on the screen never waits for its neighbours.
  const centre = useDeferredValue(nearest);
  const reach = useDeferredValue(ahead, 0);
  const [kept, setKept] = useState<number[]>([]);
  const pages = Array.from({ length: count }, (_, page) => page).filter(
    (page) => page === index || page === nearest || Math.abs(page - centre) <= reach || kept.includes(page),
  );
  if (keepsPages && pages.length > kept.length) setKept(pages);

  /** The width for which the pages were put in their place. */
  const placedFor = useRef(width);
  useLayoutEffect(() => {
    function place() {
      placedFor.current = width;
      scroller.current?.scrollTo({ x: rested.current * width, animated: false });
    }
    if (Platform.OS !== "android" || placedFor.current === width) return place();
    // Android scrolls before it widens the pages, and no further than the old ones reach.
    const later = setTimeout(place, WIDENING_MS);
    return () => clearTimeout(later);
  }, [width]);

  /** Where `goTo` has sent the pages while the phone may still tell an earlier place, which would count as a swipe. */
  const awaited = useRef<number>(undefined);

  function rest(page: number) {
    if (page === rested.current) return;
    rested.current = page;
    if (isBrowser) keepKeys(scroller.current);
    onChange(page);
  }

  function goTo(page: number) {
    if (!isBrowser && page !== rested.current) awaited.current = page;
    scroller.current?.scrollTo({ x: page * width, animated: false });
    rest(page);
  }

  useImperativeHandle(ref, () => ({ goTo }));

  /** The browser's own paging ignores arrow keys while a page still slides in. */
  function leafByKey(event: KeyboardEvent) {
    const step = STEPS[event.key];
    // With Alt or Cmd the key is the browser's own, for going back and forward.
    if (!step || event.altKey || event.metaKey) return;
    if (usesArrows(event.target as HTMLElement, event.currentTarget as HTMLElement)) return;
    event.preventDefault();
    const page = rested.current + step;
    if (page >= 0 && page < count) goTo(page);
  }

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // A phone that is unfolded also moves the pages. That is no swipe.
    if (placedFor.current !== width || Math.abs(layoutMeasurement.width - width) > width / 10) return;
    const { x } = contentOffset;
    const page = Math.round(x / width);
    if ((awaited.current ?? page) !== page) return;
    awaited.current = undefined;
    setNearest(page);
    if (Math.abs(x - page * width) <= TOLERANCE) rest(page);
  }

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled={!isBrowser}
      contentOffset={firstOffset}
      showsHorizontalScrollIndicator={false}
      bounces={false}
      scrollEventThrottle={16}
      onScrollBeginDrag={() => {
        awaited.current = undefined;
      }}
      onScroll={follow}
      keyboardShouldPersistTaps="handled"
      {...(isBrowser && { tabIndex: -1, onKeyDown: leafByKey })}
      style={[styles.fill, isBrowser && browser.pager]}
      contentContainerStyle={{ width: count * width }}
    >
      {isBrowser && <Stops count={count} width={width} />}
      {pages.map((page) => (
        <View
          key={page}
          aria-hidden={page !== index}
          {...(isBrowser && { inert: page !== index })}
          style={[styles.page, { left: page * width, width }]}
        >
          {renderPage(page, page === index)}
        </View>
      ))}
    </ScrollView>
  );
}

/** Whether something on the page uses the arrow keys itself: a text field, or a row that scrolls sideways. */
function usesArrows(focused: HTMLElement, pager: HTMLElement) {
  if (focused.matches("input, textarea")) return true;
  for (let element: HTMLElement | null = focused; element && element !== pager; element = element.parentElement) {
    if (element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX === "auto") return true;
  }
  return false;
}

/**
 * A page that is left loses the keyboard's focus. The pager takes it, so that the next arrow key still turns a page.
 */
function keepKeys(pager: ScrollView | null) {
  const element: HTMLElement | undefined = pager?.getScrollableNode();
  if (element?.contains(document.activeElement)) element.focus({ preventScroll: true });
}

/**
 * The places where the browser's scrolling snaps. They are elements of their own: if one were removed with its page,
 * the browser would jump back to where it snapped last, even in the middle of a swipe.
 */
function Stops({ count, width }: { count: number; width: number }) {
  const places = Array.from({ length: count }, (_, place) => place * width);
  return places.map((left) => <View key={left} style={[browser.stop, { left, width }]} />);
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Keeps its shadows to itself: the next page's would show at the edge.
  page: { position: "absolute", top: 0, bottom: 0, overflow: "hidden" },
});

/** What `pagingEnabled` does on phones. */
const browser = {
  pager: { flex: 1, scrollSnapType: "x mandatory" } as ViewStyle,
  stop: { position: "absolute", height: 1, scrollSnapAlign: "start", scrollSnapStop: "always" } as ViewStyle,
};
