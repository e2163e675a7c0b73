import { LinearGradient } from "expo-linear-gradient";
import { useRef, useState } from "react";
import { Image, ScrollView, StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigateReplace } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { PagerKeys } from "#/ui/viewer/PagerKeys";
import { OBButton } from "#/ui/widgets/OBButton";
import { PageDots } from "#/ui/widgets/PageDots";
import { TextButton } from "#/ui/widgets/TextButton";
import { navigateToHomeSequence } from "../start/navigateToHomeSequence";

const FOOTER_HEIGHT = 68;

/** Presents the app's main features when it is first opened. */
export function NewVersionViewerScreen() {
  const { width, height, insets } = useAppSize();
  const pager = useRef<ScrollView>(null);
  const hasLeft = useRef(false);
  const [index, setIndex] = useState(0);
  const page = PAGES[index];

  const textHeight = height * 0.26;
  // Grows where the texts need more lines than there is room for.
  const [panelHeight, setPanelHeight] = useState(textHeight + FOOTER_HEIGHT + insets.bottom);
  // Right after the screen has become narrower the offset can lie behind the last page.
  const follow = (offset: number) => setIndex(Math.min(Math.round(offset / width), PAGES.length - 1));
  const turnTo = (next: number) => pager.current?.scrollTo({ x: next * width });

  const leave = () => {
    // A second tap would pass over the screen that comes next.
    if (hasLeft.current) return;
    hasLeft.current = true;
    navigateToHomeSequence().catch(() => navigateReplace(EScreenConstants.HOME_TAB_STACK));
  };

  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <View style={styles.header}>
        <Image source={AppImages.IC_RUVIZI_LOGO_BLACK_TEXT} style={styles.logo} />
        <TextButton onPress={leave}>{TR(I18nConstants.TR_SALIR)}</TextButton>
      </View>
      <PagerKeys
        label={`${index + 1} / ${PAGES.length}`}
        onNext={() => turnTo(index + 1)}
        onPrevious={() => turnTo(index - 1)}
        style={styles.pager}
      >
        <ScrollView
          ref={pager}
          horizontal
          pagingEnabled
          bounces={false}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          contentContainerStyle={styles.pages}
          onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        >
          {PAGES.map(({ title, picture }) => (
            <View key={title} style={{ width, height: "100%", paddingBottom: panelHeight - 15 }}>
              <Image source={picture} style={styles.picture} />
            </View>
          ))}
        </ScrollView>
      </PagerKeys>
      <View
        style={[styles.panel, { paddingBottom: insets.bottom }]}
        onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}
      >
        <View style={styles.ground}>
          <LinearGradient colors={[AppColors.ORANGE_EE7128, AppColors.ORANGE_F8951D]} style={StyleSheet.absoluteFill} />
        </View>
        <View style={[styles.texts, { minHeight: textHeight }]}>
          <Image source={page.icon} style={styles.icon} />
          <Text accessibilityRole="header" maxFontSizeMultiplier={1.5} style={styles.title}>
            {TR(page.title)}
          </Text>
          <Text adjustsFontSizeToFit numberOfLines={5} maxFontSizeMultiplier={2} style={styles.text}>
            {TR(page.text)}
          </Text>
          {page.extra && (
            <Text maxFontSizeMultiplier={1.5} style={styles.extra}>
              {TR(page.extra)}
            </Text>
          )}
        </View>
        <View style={styles.footer}>
          {index < PAGES.length - 1 ? (
            <PageDots count={PAGES.length} current={index} dotStyle={styles.dot} currentDotStyle={styles.currentDot} />
          ) : (
            <OBButton
              text={TR(I18nConstants.TR_VAMOS_ALLA)}
              onPress={leave}
              style={[styles.go, { width: width - 80 }]}
              textStyle={styles.goText}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const PAGES = [
  {
    picture: AppImages.IMG_NEW_VERSION_1,
    icon: AppImages.IC_NEW_VERSION_1,
    title: I18nConstants.TR_NEW_VERSION_IMAGE_TITLE_1,
    text: I18nConstants.TR_NEW_VERSION_IMAGE_DESC_1,
    extra: I18nConstants.TR_NEW_VERSION_IMAGE_TITLE_SUB_1,
  },
  {
    picture: AppImages.IMG_NEW_VERSION_2,
    icon: AppImages.IC_NEW_VERSION_2,
    title: I18nConstants.TR_NEW_VERSION_IMAGE_TITLE_2,
    text: I18nConstants.TR_NEW_VERSION_IMAGE_DESC_2,
  },
  {
    picture: AppImages.IMG_NEW_VERSION_3,
    icon: AppImages.IC_NEW_VERSION_3,
    title: I18nConstants.TR_NEW_VERSION_IMAGE_TITLE_3,
    text: I18nConstants.TR_NEW_VERSION_IMAGE_DESC_3,
  },
  {
    picture: AppImages.IMG_NEW_VERSION_4,
    icon: AppImages.IC_NEW_VERSION_4,
    title: I18nConstants.TR_NEW_VERSION_IMAGE_TITLE_4,
    text: I18nConstants.TR_NEW_VERSION_IMAGE_DESC_4,
  },
];

const white = { textAlign: "center", color: AppColors.WHITE_FFF } as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", paddingHorizontal: 15 },
  logo: { width: 120, height: 70, resizeMode: "contain" },
  pager: { flex: 1 },
  pages: { height: "100%" },
  picture: { flex: 1, width: "100%", resizeMode: "contain" },
  panel: {
    position: "absolute",
    bottom: 0,
    width: "100%",
    overflow: "hidden",
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    // The pager below takes the swipes.
    pointerEvents: "box-none",
  },
  ground: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  texts: { alignItems: "center", paddingTop: 25, paddingBottom: 8, paddingHorizontal: 30, pointerEvents: "none" },
  icon: { width: 60, height: 40, resizeMode: "contain" },
  title: { ...textStyles.pageHeading, ...white, marginTop: 10 },
  text: { ...textStyles.body, ...white, marginTop: 8 },
  extra: { ...textStyles.rowLabel, ...white, marginTop: 8 },
  footer: {
    minHeight: FOOTER_HEIGHT,
    paddingBottom: 12,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "box-none",
  },
  dot: { backgroundColor: AppColors.WHITE_FFFFFF_A7F },
  currentDot: { width: 22, backgroundColor: AppColors.WHITE_FFF },
  go: { backgroundColor: AppColors.WHITE_FFF },
  goText: { color: AppColors.ORANGE_EE7128 },
});
