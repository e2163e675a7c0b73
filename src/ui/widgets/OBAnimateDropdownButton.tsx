import { Component, createRef, type ReactNode } from "react";
import {
  Dimensions,
  type GestureResponderEvent,
  Image,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from "react-native";
import { spoken } from "#/i18n/spokenTexts";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { shadows } from "#/ui/theme/shadows";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "./OBButton";
import { OBSafeAreaView } from "./OBSafeAreaView";
import { Touchable } from "./Touchable";

type Props = {
  /** The details that the open panel shows. */
  children?: ReactNode;
  /** Always in view, right above the button. */
  everShowView?: ReactNode;
  buttonText?: string;
  onPress?: (event: GestureResponderEvent) => void;
  isLoading?: boolean;
  hideBottomSafeArea?: boolean;
  style?: StyleProp<ViewStyle>;
};

type State = {
  /** Height of the content box; 0 until its parts are measured. */
  actualHeight: number;
};

const topBarSize = 35;

/** A finger that moves further drags the panel and does not tap. */
const TAP_RADIUS = 10;

/** Limits how far the panel's texts grow: when it is open, some of the screen above must still show. */
export const LARGEST_PANEL_TEXT = 1.3;

/** The panel at the foot of a screen that opens over its details when it is dragged or tapped. */
export class OBAnimateDropdownButton extends Component<Props, State> {
  /** True from the middle between the closed and the full height on. */
  static isViewOverMiddle(height: number, full: number, limit: number): boolean {
    return !!height && !!full && !!limit && height >= full - (full - limit) / 2;
  }

  /** A line of the panel: what it is and how much. */
  static animatedCarDefaultLine(label: string, value: string, weight = "light", style?: StyleProp<ViewStyle>) {
    const look = [styles.lineText, weight === "semi" && styles.semi, weight === "bold" && styles.bold];
    return (
      <View style={style}>
        <View style={styles.line}>
          <Text maxFontSizeMultiplier={LARGEST_PANEL_TEXT} style={[look, styles.lineLabel]}>
            {label}
          </Text>
          <Text maxFontSizeMultiplier={LARGEST_PANEL_TEXT} style={look}>
            {value}
          </Text>
        </View>
      </View>
    );
  }

  override state: State = { actualHeight: 0 };

  private readonly panel = createRef<View>();
  /** Height of the open content. */
  private viewNeededSize = 0;
  /** Height of the closed content. */
  private limit = 0;
  /** What lies below the panel, such as a tab bar. */
  private bottomExtraSpace = 0;
  private start = { pageX: 0, pageY: 0 };
  private hasMoved = false;

  override componentDidMount() {
    this.measurePlace();
  }

  override componentDidUpdate() {
    this.measurePlace();
  }

  openDropDown() {
    animateNextLayout("linear");
    this.setState({ actualHeight: this.viewNeededSize });
  }

  private measurePlace() {
    this.panel.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
      if (height && pageY) this.bottomExtraSpace = Dimensions.get("window").height - (pageY + height);
    });
  }

  private toggle() {
    const { viewNeededSize, limit } = this;
    this.setState(({ actualHeight }) => ({ actualHeight: actualHeight === limit ? viewNeededSize : limit }));
  }

  /** The height that puts the panel's edge under the finger. */
  private heightAt({ nativeEvent }: GestureResponderEvent) {
    return Dimensions.get("window").height - nativeEvent.pageY - topBarSize - this.bottomExtraSpace;
  }

  private readonly gestures = {
    onStartShouldSetResponder: () => true,
    onStartShouldSetResponderCapture: () => true,
    onMoveShouldSetResponder: () => true,
    onMoveShouldSetResponderCapture: () => true,
    onResponderGrant: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      this.start = { pageX, pageY };
      this.hasMoved = false;
    },
    onResponderMove: (event: GestureResponderEvent) => {
      const { pageX, pageY } = event.nativeEvent;
      this.hasMoved ||= Math.hypot(pageX - this.start.pageX, pageY - this.start.pageY) > TAP_RADIUS;
      if (!this.hasMoved) return;
      this.setState({ actualHeight: Math.max(this.limit, Math.min(this.heightAt(event), this.viewNeededSize)) });
    },
    onResponderRelease: (event: GestureResponderEvent) => {
      if (!this.hasMoved) return this.toggle();
      const { viewNeededSize, limit } = this;
      const isOpen = OBAnimateDropdownButton.isViewOverMiddle(this.heightAt(event), viewNeededSize, limit);
      this.setState({ actualHeight: isOpen ? viewNeededSize : limit });
    },
  };

  /** Also called when the content only moves, as in every step of a drag. */
  private readonly onWholeLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    if (height === this.viewNeededSize) return;
    this.viewNeededSize = height;
    this.setState({ actualHeight: this.limit });
  };

  private readonly onEverShownLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    this.limit = nativeEvent.layout.height;
    this.setState({ actualHeight: this.limit });
  };

  override render() {
    const {
      children,
      everShowView,
      buttonText = "DEV: TEXT",
      onPress,
      isLoading,
      hideBottomSafeArea,
      style,
    } = this.props;
    const { actualHeight } = this.state;
    const isOpen = OBAnimateDropdownButton.isViewOverMiddle(actualHeight, this.viewNeededSize, this.limit);
    return (
      <View ref={this.panel} collapsable={false} style={[style, styles.panel, !actualHeight && styles.unmeasured]}>
        <View {...this.gestures} style={styles.topBar}>
          {/* Fingers go through to the bar; the keyboard and screen readers press the arrow itself. */}
          <Touchable
            pointerEvents="none"
            onPress={() => this.toggle()}
            accessibilityLabel={spoken("DETAILS")}
            aria-expanded={isOpen}
          >
            <Image source={AppImages.IC_ARROW_SLIDDER_UP} style={[styles.arrow, isOpen && styles.turned]} />
          </Touchable>
        </View>
        <View style={[style, styles.content, !!actualHeight && { height: actualHeight }]}>
          <View style={styles.column} onLayout={this.onWholeLayout}>
            <View {...this.gestures} style={styles.details}>
              {children}
            </View>
            <View onLayout={this.onEverShownLayout}>
              {everShowView}
              <OBButton text={buttonText} onPress={onPress} isLoading={isLoading} style={styles.button} />
              {!hideBottomSafeArea && <OBSafeAreaView top={false} />}
            </View>
          </View>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // A mouse that drags the panel must not select its texts: that would end the gesture.
  panel: {
    userSelect: "none",
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: AppColors.WHITE_FFF,
    ...shadows.totalsPanel,
  },
  // As wide as it will be, or its texts would break, and the panel would first open too high.
  unmeasured: { position: "absolute", left: 0, right: 0, opacity: 0 },
  topBar: { width: "100%", height: topBarSize, alignItems: "center", justifyContent: "flex-end" },
  arrow: { width: 50, height: 20, resizeMode: "contain", tintColor: AppColors.ORANGE_F8951D },
  turned: { transform: [{ rotate: "180deg" }] },
  content: { justifyContent: "flex-end", overflow: "hidden" },
  column: { width: "100%" },
  details: { paddingTop: 15 },
  button: { width: "80%", alignSelf: "center", marginTop: 5, marginBottom: 15 },
  line: { flexDirection: "row", paddingVertical: 5, paddingHorizontal: 25 },
  lineLabel: { flex: 1, marginRight: 10 },
  lineText: textStyles.small,
  semi: { fontFamily: AppFonts.Nunito_Bold },
  bold: { fontFamily: AppFonts.Nunito_Extra_Bold, fontSize: AppFontSizes.SIZE_16, lineHeight: 22 },
});
