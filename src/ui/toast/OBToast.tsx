import { Component, isValidElement, type ReactNode } from "react";
import {
  AccessibilityInfo,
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
import { AboveModals } from "#/ui/overlay/AboveModals";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { createOpacity, FadingView, fade, type Opacity } from "./fading";

/** How long a message can be read, in milliseconds. */
export const DURATION = { LENGTH_LONG: 4000, LENGTH_MEDIUM: 1800, LENGTH_SHORT: 500, FOREVER: 0 } as const;

type Props = {
  position: "top" | "center" | "bottom" | "custom";
  /** Distance from the bottom, or from the top when `position` is "custom". */
  positionValue: number;
  fadeInDuration: number;
  fadeOutDuration: number;
  opacity: number;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** How long a message without an end stays once it is told to close. */
  defaultCloseDelay: number;
};

type State = { isShow: boolean; text: ReactNode; extraStyle?: StyleProp<ViewStyle> };

/** A short message that comes and goes by itself and lets every touch pass. The root draws the one toast of the app. */
export class OBToast extends Component<Props, State> {
  static selfReference: OBToast | null = null;

  static defaultProps: Props = {
    position: "bottom",
    positionValue: 150,
    fadeInDuration: 500,
    fadeOutDuration: 500,
    opacity: 1,
    defaultCloseDelay: 250,
  };

  static show(...message: Parameters<OBToast["show"]>) {
    OBToast.selfReference?.show(...message);
  }

  override state: State = { isShow: false, text: "" };

  private opacity?: Opacity;
  private duration: number = DURATION.LENGTH_MEDIUM;
  private callback?: () => void;
  private closeTimer?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    OBToast.selfReference = this;
  }

  override componentWillUnmount() {
    if (OBToast.selfReference === this) OBToast.selfReference = null;
    this.stopLeaving();
  }

  /** `callback` runs once the message has faded out. */
  show(
    text?: ReactNode,
    duration: number = DURATION.LENGTH_MEDIUM,
    callback?: () => void,
    extraStyle?: StyleProp<ViewStyle>,
  ) {
    this.stopLeaving();
    this.duration = typeof duration === "number" ? duration : DURATION.LENGTH_MEDIUM;
    this.callback = callback;
    this.setState({ isShow: true, text: text || TR(I18nConstants.TR_VERSION_BETA), extraStyle });
    if (typeof text === "string") AccessibilityInfo.announceForAccessibility(text);
    this.fade(this.props.opacity, this.props.fadeInDuration, () => {
      if (this.duration !== DURATION.FOREVER) this.close();
    });
  }

  /** Fades the message out after `delay`, or after its own time to be read. */
  close(delay: number = this.duration) {
    if (!this.state.isShow) return;
    clearTimeout(this.closeTimer);
    this.closeTimer = setTimeout(
      () =>
        this.fade(0, this.props.fadeOutDuration, () => {
          this.setState({ isShow: false });
          this.callback?.();
        }),
      delay === DURATION.FOREVER ? this.props.defaultCloseDelay : delay,
    );
  }

  private fade(toValue: number, duration: number, onEnd: () => void) {
    fade(this.currentOpacity(), toValue, duration, onEnd);
  }

  private stopLeaving() {
    clearTimeout(this.closeTimer);
    this.opacity?.stopAnimation();
  }

  private currentOpacity() {
    this.opacity ??= createOpacity(this.props.opacity);
    return this.opacity;
  }

  private place(): ViewStyle {
    const { position, positionValue } = this.props;
    switch (position) {
      case "top":
        return { top: 60 };
      case "center":
        return { top: "50%" };
      case "bottom":
        return { top: "100%", marginTop: -positionValue };
      case "custom":
        return { top: positionValue };
    }
  }

  override render() {
    const { isShow, text, extraStyle } = this.state;
    // Browsers read out text that appears in an element they know, but not an element that appears with its text.
    if (!isShow && Platform.OS !== "web") return null;
    return (
      <AboveModals>
        <View role="status" style={[styles.layer, this.place()]}>
          {isShow && (
            <FadingView style={[styles.bubble, { opacity: this.currentOpacity() }, this.props.style, extraStyle]}>
              {isValidElement(text) ? text : <Text style={[styles.text, this.props.textStyle]}>{text}</Text>}
            </FadingView>
          )}
        </View>
      </AboveModals>
    );
  }
}

const styles = StyleSheet.create({
  layer: {
    position: "absolute",
    left: 15,
    right: 15,
    alignItems: "center",
    zIndex: 10000,
    elevation: 999,
    pointerEvents: "none",
  },
  bubble: { backgroundColor: AppColors.ORANGE_F8951D, borderRadius: 15, paddingVertical: 6, paddingHorizontal: 12 },
  text: {
    textAlign: "center",
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_15,
    lineHeight: 20,
    color: AppColors.WHITE_FFF,
  },
});
