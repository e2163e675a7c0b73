import { PureComponent, type ReactNode } from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { onBackButton } from "#/platform/backButton";
import { AboveKeyboard } from "#/ui/layout/AboveKeyboard";
import { TopLayer } from "#/ui/overlay/TopLayer";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { TapArea } from "./TapArea";

/**
 * A modal route as a class: a white card in the middle of the dimmed screen, closed by a tap beside it.
 * Subclasses draw `renderContent` and change `onBackPressed` or `backHandler` where closing differs.
 */
export class OBBaseModal<Name extends string = string, State = object> extends PureComponent<ScreenProps<Name>, State> {
  /** Grounds behind the status bar and the home indicator; without them the dimmed screen shows. */
  SAFE_AREA_VIEW_COLOR_TOP?: string;
  SAFE_AREA_VIEW_COLOR_BOTTOM?: string;

  /** Hears Android's back button while the modal is open; true keeps the press from closing it. */
  backHandler: () => boolean = () => true;

  private stopListening?: () => void;

  override componentDidMount() {
    this.stopListening = onBackButton(this.backHandler);
  }

  override componentWillUnmount() {
    this.stopListening?.();
  }

  override render() {
    return (
      <TopLayer onEscape={() => this.onBackPressed()}>
        <TapArea onTap={() => this.onBackPressed()} style={styles.backdrop}>
          {this.renderRootContent()}
        </TapArea>
      </TopLayer>
    );
  }

  getRootContentExtraScrollViewStyle(): StyleProp<ViewStyle> {
    return {};
  }

  renderRootContent(): ReactNode {
    return (
      <AboveKeyboard style={styles.fill}>
        <InsetSpacer edge="top" color={this.SAFE_AREA_VIEW_COLOR_TOP} />
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.scrollContent, this.getRootContentExtraScrollViewStyle()]}
        >
          {this.renderMainRootView()}
        </ScrollView>
        <InsetSpacer edge="bottom" color={this.SAFE_AREA_VIEW_COLOR_BOTTOM} />
      </AboveKeyboard>
    );
  }

  renderMainRootView(): ReactNode {
    return (
      <CardPlace>
        <TapArea style={[styles.inner, this.getInnerViewStyle()]}>{this.renderContent()}</TapArea>
      </CardPlace>
    );
  }

  getInnerViewStyle(): StyleProp<ViewStyle> {
    return {};
  }

  renderContent(): ReactNode {
    return <View />;
  }

  onBackPressed(): void {
    this.props.navigation.goBack();
  }

  getCloseViewComponent(style?: StyleProp<ViewStyle>, onClose?: () => void): ReactNode {
    return (
      <OBTouchableImage
        onPress={() => {
          this.onBackPressed();
          onClose?.();
        }}
        style={styles.closeIcon}
        touchableStyle={[styles.close, style]}
        touchableProps={{ hitSlop: 8 }}
      />
    );
  }

  getHeaderImgComponent(source: ImageSourcePropType, style?: StyleProp<ImageStyle>): ReactNode {
    return <Image source={source} style={[styles.headerImage, style]} />;
  }

  getTitleStyle(style?: StyleProp<TextStyle>): StyleProp<TextStyle> {
    return [styles.title, style];
  }

  getDescriptionStyle(style?: StyleProp<TextStyle>): StyleProp<TextStyle> {
    return [styles.description, style];
  }
}

/** Larger words get a wider card. */
function CardPlace({ children }: { children: ReactNode }) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[styles.place, { paddingHorizontal: 30 / Math.max(1, fontScale) }]}>
      <View style={styles.card}>{children}</View>
    </View>
  );
}

function InsetSpacer({ edge, color }: { edge: "top" | "bottom"; color?: string }) {
  const insets = useSafeAreaInsets();
  return <View style={{ height: insets[edge], backgroundColor: color }} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { flex: 1, backgroundColor: AppColors.COLOR_BACKGROUND_APP_DIALOG_MODAL },
  scrollContent: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 15,
    paddingVertical: 50,
  },
  place: { width: "100%", maxWidth: 620 },
  card: { borderRadius: 4, overflow: "hidden", backgroundColor: AppColors.WHITE_FFF },
  inner: { padding: 20 },
  close: { alignSelf: "flex-end", padding: 5, marginBottom: 12, marginRight: -10 },
  closeIcon: { width: 20, height: 20, tintColor: AppColors.ORANGE_F8951D },
  headerImage: { width: 64, height: 64, resizeMode: "contain" },
  title: { textAlign: "center", ...textStyles.sectionTitle, paddingTop: 10, paddingBottom: 15 },
  description: { textAlign: "center", ...textStyles.body, paddingBottom: 30 },
});
