import type { ReactElement, ReactNode, Ref } from "react";
import { type RefreshControlProps, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { AppColors } from "../theme/AppColors";
import { LoadingView } from "../widgets/LoadingView";
import { AboveKeyboard } from "./AboveKeyboard";

type Props = {
  /** The head of the screen, which stays when the rest scrolls. Most screens take an `OBToolbar`. */
  toolbar?: ReactNode;
  /** The body scrolls as a whole. A list scrolls by itself, and takes its lower edge from `useScreenEnd`. */
  scrolls?: boolean;
  /** The scrolling body, for what moves it. */
  scroll?: Ref<ScrollView>;
  /** The body is a web page, which scrolls by itself. */
  holdsPage?: boolean;
  /** Touches on the scrolling body leave the keyboard open. */
  keepsKeyboard?: boolean;
  /** A spinner takes the place of the body. */
  isLoading?: boolean;
  /** The body stays and takes no touches, with a spinner over it. */
  isBusy?: boolean;
  /** Stays at the lower edge, above the keyboard. */
  footer?: ReactNode;
  /** Stays at the lower edge too, but from side to side, and keeps clear of the edge by itself. */
  panel?: ReactNode;
  /** Of a body that scrolls as a whole. */
  refreshControl?: ReactElement<RefreshControlProps>;
  backgroundColor?: string;
  /** Of the body; of its content where it scrolls. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** What a screen shows is no wider than this; on a tablet it stands in the middle. */
export const bodyColumn = { width: "100%", maxWidth: 560, alignSelf: "center" } satisfies ViewStyle;

/** The frame in which every screen stands. */
export function Screen({
  toolbar,
  scrolls,
  scroll,
  holdsPage,
  keepsKeyboard,
  isLoading,
  isBusy = false,
  footer,
  panel,
  refreshControl,
  backgroundColor = AppColors.WHITE_FFF,
  style,
  children,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const renderBody = () =>
    scrolls ? (
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps={keepsKeyboard ? "always" : "handled"}
        // iPhones have no button that closes the keyboard: there it can be dragged down.
        keyboardDismissMode={keepsKeyboard ? "interactive" : "none"}
        showsVerticalScrollIndicator={false}
        refreshControl={refreshControl}
        contentContainerStyle={[styles.content, { paddingBottom: (footer || panel ? 0 : bottom) + 20 }, style]}
      >
        {children}
      </ScrollView>
    ) : (
      <View style={[styles.fill, style]}>{children}</View>
    );
  return (
    <View style={[styles.fill, { backgroundColor }]}>
      {toolbar}
      <AboveKeyboard holdsPage={holdsPage} style={styles.fill}>
        {isLoading ? <LoadingView /> : renderBody()}
        {!isLoading && !!footer && <View style={[styles.footer, { paddingBottom: bottom + 15 }]}>{footer}</View>}
        {!isLoading && panel}
        <LoadingView isShow={isBusy} />
      </AboveKeyboard>
    </View>
  );
}

/** What a list leaves free behind its last entry. */
export const useScreenEnd = () => useSafeAreaInsets().bottom + 20;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, ...bodyColumn, paddingHorizontal: 15 },
  footer: { ...bodyColumn, paddingHorizontal: 15, paddingTop: 10 },
});
