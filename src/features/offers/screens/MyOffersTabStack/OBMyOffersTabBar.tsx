/*
 * Draws the head of the offers with its two tabs and animates the one in front. A press records
 * its analytics and navigates; the bar keeps no selection itself but waits for the navigator to
 * hand down a new index. One animated number per tab, from 0 to 1, drives the background, title,
 * line and icon together.
 */
import { useEffect, useState } from "react";
import { Animated, Easing, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { isMotionReduced } from "#/ui/layout/reducedMotion";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { Touchable } from "#/ui/widgets/Touchable";
import { SavedOffersButton } from "../../components/SavedOffersButton";

/**
 * The events go out on each press, also when this tab is in front already. Swipes do not pass
 * through here.
 */
function openFavourites() {
  TargetOneManthan.postEvent("MIS_FAVORITOS_CONSULTAR", {});
  AnalyticsEvents.FAVORITO.MIS_FAVORITOS_CONSULTAR.eventTrack();
  navigate(EScreenConstants.MIS_FAVORITOS_SCREEN);
}

function openCoupons() {
  AnalyticsEvents.ACCIONES_DE_OFERTAS.VER_MAS_CUPONES_AHORRO_TAB_BOTON.eventTrack();
  navigate(EScreenConstants.MIS_CUPONES_AHORRO_SCREEN);
}

/** The head of the member's offers: a tab for the favourites and one for the savings coupons. */
export function OBMyOffersTabBar({ index }: { index: number }) {
  // The positions 0 and 1 have to follow the order in which the navigator declares its screens,
  // because only the index links the two.
  return (
    <View style={styles.bar}>
      <OBToolbar
        title={TR(I18nConstants.TR_MIS_OFERTAS)}
        txtCenterStyle={styles.heading}
        imgLeftEnabled={false}
        rightCustomComponent={() => <SavedOffersButton style={styles.saved} />}
      />
      <View style={styles.tabs} accessibilityRole="tablist">
        <TabItem
          isFocused={index === 0}
          title={TR(I18nConstants.TR_MIS_FAVORITOS)}
          icon={AppImages.IC_PINK_STAR}
          color={AppColors.PINK_EA75AA}
          paleColor={AppColors.PINK_EA75AA_A15}
          onPress={openFavourites}
        />
        <TabItem
          isFocused={index === 1}
          title={TR(I18nConstants.TR_MIS_CUPONES_AHORRO)}
          icon={AppImages.IC_PERCENTAGE_BLUE}
          color={AppColors.BLUE_00B7D5}
          paleColor={AppColors.BLUE_00B7D5_A15}
          onPress={openCoupons}
        />
      </View>
    </View>
  );
}

/**
 * color fills the line under the tab and paleColor the box behind the title, both while the tab is
 * focused. Unfocused tabs share neutral colours.
 */
type TabProps = {
  isFocused: boolean;
  title: string;
  icon: ImageSourcePropType;
  color: string;
  paleColor: string;
  onPress: () => void;
};

function TabItem({ isFocused, title, icon, color, paleColor, onPress }: TabProps) {
  const focus = useFocusValue(isFocused);
  // Maps the focus to a value between two ends. Half way, at 0.5, the title's width is 80%,
  // between 100% and 60%.
  const between = (away: string, focused: string) =>
    focus.interpolate({ inputRange: [0, 1], outputRange: [away, focused] });
  // As the title narrows to 60%, the box keeps it at the right edge, which frees the left for the
  // icon that fades in.
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={0.6}
      accessibilityRole="tab"
      aria-selected={isFocused}
      accessibilityLabel={title}
      style={styles.tab}
    >
      <Animated.View style={[styles.box, { backgroundColor: between(AppColors.WHITE_FFF, paleColor) }]}>
        <Animated.Text
          style={[
            styles.title,
            { width: between("100%", "60%"), color: between(AppColors.TEXT_565466, AppColors.TEXT_3A3A41) },
          ]}
          // Larger letters would break the longest word on narrow phones.
          maxFontSizeMultiplier={1.25}
        >
          {title}
        </Animated.Text>
      </Animated.View>
      <Animated.View style={[styles.line, { backgroundColor: between(AppColors.WHITE_F1F1F1, color) }]} />
      <Animated.Image source={icon} style={[styles.icon, { opacity: focus }]} />
    </Touchable>
  );
}

/** Goes to 1 while the tab is in front, and back to 0. */
function useFocusValue(isFocused: boolean) {
  // The initialiser runs once, so the same value lives through all renders. It starts at its end
  // state: the tab in front at first is drawn focused without an animation.
  const [value] = useState(() => new Animated.Value(Number(isFocused)));
  useEffect(() => {
    // Zero keeps the change but makes it immediate for people who prefer less motion.
    const duration = isMotionReduced() ? 0 : 200;
    const easing = Easing.out(Easing.ease);
    // The native driver cannot animate width or colours, so this has to run in JavaScript. A new
    // animation on the same value replaces a running one, so quick changes of tab start from
    // wherever it stands.
    Animated.timing(value, { toValue: Number(isFocused), duration, easing, useNativeDriver: false }).start();
  }, [value, isFocused]);
  return value;
}

/**
 * The icon lies outside the row's flow and reaches 20 above its tab, so showing it does not move
 * the title. Both tabs have flex 1 and share the width equally.
 */
const styles = StyleSheet.create({
  bar: { paddingBottom: 6, backgroundColor: AppColors.WHITE_FFF },
  heading: { ...textStyles.pageHeading, textAlign: "left", marginLeft: 0 },
  saved: { marginRight: 8 },
  tabs: { flexDirection: "row", gap: 16, marginTop: 15, paddingHorizontal: 15 },
  tab: { flex: 1, gap: 3 },
  box: { flexGrow: 1, minHeight: 38, alignItems: "flex-end", justifyContent: "center", borderRadius: 4 },
  title: { textAlign: "center", fontFamily: AppFonts.Nunito_Extra_Bold, fontSize: 13, lineHeight: 14 },
  line: { height: 8, borderBottomLeftRadius: 4, borderBottomRightRadius: 4 },
  icon: { position: "absolute", top: -20, left: 0, width: 56, height: 56, resizeMode: "contain" },
});
