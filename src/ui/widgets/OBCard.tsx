import { createContext, type ReactNode, useContext, useState } from "react";
import {
  ActivityIndicator,
  type GestureResponderEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { shadows } from "#/ui/theme/shadows";
import { CardWithControls, Touchable } from "./Touchable";

export type CardProps = {
  /** Without it the card takes no touches. */
  onPress?: (event: GestureResponderEvent) => void;
  /** Covers the content with a spinner; presses still count. */
  loading?: boolean;
  /** By default the card's texts. A card with buttons in it needs one, as the name of the link beside them. */
  accessibilityLabel?: string;
  /** The card's look. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

type Props = CardProps & {
  /** The card's place on the screen. */
  touchableStyle?: StyleProp<ViewStyle>;
};

/** The raised white card. Its own padding is uneven: most callers give an even one. */
export function OBCard({ loading, style, touchableStyle, children, ...frame }: Props) {
  return (
    <CardFrame {...frame} style={touchableStyle}>
      <View style={[OBCardStyles.OBCardStyle, sidesOf(style), style]}>
        {children}
        {loading && <CardLoadingView />}
      </View>
    </CardFrame>
  );
}

/** The action of a button that a row hides behind the card. Screen readers offer it among the card's own actions. */
export const CoveredAction = createContext<{ text: string; run: () => void } | undefined>(undefined);

/** The part of a card that takes its presses, if it takes any. */
export function CardFrame({ onPress, style, ...frame }: Omit<CardProps, "loading">) {
  if (!onPress) return <View style={style}>{frame.children}</View>;
  return <PressableFrame {...frame} onPress={onPress} style={style} />;
}

function PressableFrame({ children, accessibilityLabel, onPress, ...frame }: Omit<CardProps, "loading">) {
  const [hasControls, setHasControls] = useState(false);
  // iOS makes one element of whatever lies in an accessible view: the controls in it could not be reached.
  const isDivided = Platform.OS === "ios" && hasControls;
  const covered = useContext(CoveredAction);
  const actions = covered && {
    accessibilityActions: [{ name: "covered", label: covered.text }],
    onAccessibilityAction: covered.run,
  };
  // Without a name, Android's reader reads all texts of the card, its price too.
  const name = Platform.OS === "android" ? undefined : accessibilityLabel;
  const [tellCard] = useState(() => () => setHasControls(true));
  return (
    // A card may hold buttons of its own, which the browser does not take inside another button.
    <Touchable
      {...frame}
      {...actions}
      onPress={onPress}
      activeOpacity={0.6}
      accessible={isDivided ? false : undefined}
      accessibilityRole="link"
      accessibilityLabel={name}
    >
      {isDivided && !!accessibilityLabel && (
        <View
          {...actions}
          accessible
          accessibilityRole="link"
          accessibilityLabel={accessibilityLabel}
          onAccessibilityTap={onPress as () => void}
          style={StyleSheet.absoluteFill}
        />
      )}
      <CardWithControls value={Platform.OS === "ios" ? tellCard : undefined}>{children}</CardWithControls>
    </Touchable>
  );
}

/**
 * The card sets the padding of each side, which beats a caller's `padding` for all sides. This turns the caller's into
 * one for each side, too.
 */
export function sidesOf(style: StyleProp<ViewStyle>): ViewStyle {
  const { padding, paddingVertical = padding, paddingHorizontal = padding } = StyleSheet.flatten(style) ?? {};
  return {
    ...(paddingVertical !== undefined && { paddingTop: paddingVertical, paddingBottom: paddingVertical }),
    ...(paddingHorizontal !== undefined && { paddingLeft: paddingHorizontal, paddingRight: paddingHorizontal }),
  };
}

export function CardLoadingView() {
  return (
    <View style={OBCardStyles.OBCardLoadingViewStyle}>
      <ActivityIndicator size="large" color={AppColors.ORANGE_F8951D} />
    </View>
  );
}

export const OBCardStyles = StyleSheet.create({
  OBCardStyle: {
    paddingTop: 28,
    paddingBottom: 15,
    paddingLeft: 20,
    borderRadius: 12,
    backgroundColor: AppColors.WHITE_FFF,
    ...shadows.card,
  },
  OBCardLoadingViewStyle: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    backgroundColor: AppColors.GREY_TRANSPARENT,
  },
});
