import { useEffect, useEffectEvent, useRef, useState } from "react";
import {
  Animated,
  Easing,
  Image,
  type ImageSourcePropType,
  PanResponder,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from "react-native";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { openMapsTo, tryToDialPhone } from "#/ui/format/links";
import { focusWhileOpen } from "#/ui/layout/focusWhileOpen";
import { useReducedMotion } from "#/ui/layout/reducedMotion";
import { useAppSize } from "#/ui/layout/useAppSize";
import { useClosedByBack } from "#/ui/layout/useClosedByBack";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { shadows } from "#/ui/theme/shadows";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";
import type { StoreInfo } from "../../model/StoreInfo";
import { brandTitle } from "./brandTitle";

/** How much of the panel shows, in points from the screen's lower edge. */
const RAISED = 260;
const LOWEST_DRAG = 90;
const CLOSES_AT = 170;
const HIGHEST_SHARE = 0.65;
/** How long a swipe goes on at its last speed, in ms. */
const GLIDE_MS = 120;

type Props = { store?: StoreInfo; onClose: () => void; onPressCenterUserLocation: () => void };

/** All about a store, in a panel over the map, which can still be moved around it. */
export function SlidingUpPanelStoreFinder({ store, onClose, onPressCenterUserLocation }: Props) {
  const { height, insets } = useAppSize();
  const isMotionReduced = useReducedMotion();
  const [visible] = useState(() => new Animated.Value(0));
  const place = useRef(0);
  const highest = height * HIGHEST_SHARE;
  const raised = RAISED + insets.bottom;

  // The last store stays on the panel while it slides down.
  const [shown, setShown] = useState(store);
  if (store && store !== shown) setShown(store);

  const moveTo = (toValue: number, duration = 500) => {
    place.current = toValue;
    const easing = Easing.in(Easing.cubic);
    Animated.timing(visible, {
      toValue,
      duration: isMotionReduced ? 0 : duration,
      easing,
      useNativeDriver: true,
    }).start();
  };

  const isOpen = !!store;
  const slide = useEffectEvent(() => moveTo(isOpen ? raised : 0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another store changes the content alone
  useEffect(() => slide(), [isOpen]);

  useClosedByBack(onClose, isOpen);

  const close = useEffectEvent(onClose);
  const panel = useRef<View>(null);
  const id = store?.id;
  useEffect(() => {
    if (id && panel.current) return focusWhileOpen(panel.current, () => close());
  }, [id]);

  const within = (value: number) => Math.min(Math.max(value, LOWEST_DRAG), highest);
  const end = (value: number) => {
    if (value <= CLOSES_AT) onClose();
    else moveTo(value, 200);
  };
  const drag = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dy }) => isOpen && Math.abs(dy) > 3,
    onPanResponderMove: (_, { dy }) => visible.setValue(within(place.current - dy)),
    onPanResponderRelease: (_, { dy, vy }) => end(within(place.current - dy - vy * GLIDE_MS)),
    onPanResponderTerminate: (_, { dy }) => end(within(place.current - dy)),
  });

  return (
    <Animated.View
      ref={panel}
      role={isOpen ? "group" : undefined}
      aria-label={isOpen ? brandTitle(shown) : undefined}
      style={[
        styles.panel,
        { height: highest, bottom: -highest, transform: [{ translateY: Animated.multiply(visible, -1) }] },
      ]}
    >
      <Touchable
        onPress={onPressCenterUserLocation}
        accessibilityLabel={spoken("MY_POSITION")}
        style={[styles.round, styles.center, !isOpen && { top: -83 - insets.bottom }]}
      >
        <Image source={AppImages.IC_CENTER_ON_LOCATION} style={styles.roundImage} />
      </Touchable>
      <View aria-hidden={!isOpen} style={styles.card}>
        <View {...drag.panHandlers} style={styles.head}>
          <Touchable
            onPress={() => moveTo(place.current < highest ? highest : raised, 200)}
            disabled={!isOpen}
            tabIndex={isOpen ? 0 : -1}
            accessibilityLabel={spoken("STORE_PANEL")}
            hitSlop={{ top: 8, bottom: 12, left: 30, right: 30 }}
            style={styles.handle}
          />
          <View style={styles.titleRow}>
            <Image source={AppImages.IC_RUVIZI_LOGO} style={styles.logo} />
            <Text accessibilityRole="header" style={textStyles.toolbarTitle}>
              {brandTitle(shown)}
            </Text>
          </View>
        </View>
        {shown && <StoreDetails store={shown} isOpen={isOpen} endSpace={insets.bottom + 20} />}
      </View>
      {isOpen && (
        <Touchable
          onPress={() => openMapsTo(Number(shown?.coordy ?? 0), Number(shown?.coordx ?? 0))}
          accessibilityLabel={spoken("DIRECTIONS")}
          style={[styles.round, styles.directions]}
        >
          <Image source={AppImages.IC_GO_TO_LOCATION} style={styles.roundImage} />
        </Touchable>
      )}
    </Animated.View>
  );
}

function StoreDetails({ store, isOpen, endSpace }: { store: StoreInfo; isOpen: boolean; endSpace: number }) {
  const isValencian = useAppLanguage() === "ca";
  const { direccion, horario, horario_v, telefono, parking } = store;
  return (
    <ScrollView
      aria-hidden={!isOpen}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.rows, { paddingBottom: endSpace }]}
    >
      <DetailRow icon={AppImages.IC_GREY_PIN} text={direccion} />
      <DetailRow icon={AppImages.IC_GREY_CLOCK} text={isValencian ? horario_v : horario} />
      {!!telefono && (
        <Touchable
          onPress={() => tryToDialPhone(telefono)}
          accessibilityRole="link"
          tabIndex={isOpen ? 0 : -1}
          hitSlop={{ top: 12, bottom: 12 }}
        >
          <DetailRow icon={AppImages.IC_GREY_PHONE} text={telefono} />
        </Touchable>
      )}
      {parking !== "0" && <DetailRow icon={AppImages.IC_GREY_PARKING} text={TR(I18nConstants.TR_PARKING)} />}
    </ScrollView>
  );
}

const DetailRow = ({ icon, text }: { icon: ImageSourcePropType; text: string }) => (
  <View style={styles.row}>
    <Image source={icon} style={styles.icon} />
    <Text style={styles.text}>{text.trim()}</Text>
  </View>
);

const topCorners = { borderTopLeftRadius: 20, borderTopRightRadius: 20 };

const styles = StyleSheet.create({
  // Its free part lets touches through to the map.
  panel: { position: "absolute", left: 0, right: 0, ...topCorners, pointerEvents: "box-none" },
  card: {
    flex: 1,
    ...topCorners,
    backgroundColor: AppColors.WHITE_FFF,
    ...shadows.card,
  },
  // A mouse that drags the panel must not select its title: that would end the gesture.
  head: { paddingHorizontal: 20, touchAction: "none", userSelect: "none" } as object,
  handle: {
    alignSelf: "center",
    width: 44,
    height: 5,
    marginTop: 8,
    marginBottom: 14,
    borderRadius: 3,
    backgroundColor: AppColors.GREY_E3E3E3,
  },
  titleRow: { flexDirection: "row", alignItems: "center", gap: 12, paddingRight: 60 },
  logo: { width: 34, height: 34, resizeMode: "contain" },
  rows: { gap: 12, paddingTop: 15, paddingHorizontal: 20 },
  row: { flexDirection: "row", gap: 12 },
  icon: { width: 20, height: 20, resizeMode: "contain" },
  text: { ...textStyles.small, flex: 1, lineHeight: 20, color: AppColors.TEXT_3A3A41 },
  round: {
    position: "absolute",
    right: 15,
    width: 58,
    height: 58,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 29,
    ...shadows.roundFloatButton,
  },
  center: { top: -102, backgroundColor: AppColors.WHITE_FFF },
  directions: { top: -29, backgroundColor: AppColors.ORANGE_F8951D },
  roundImage: { width: 24, height: 24, resizeMode: "contain" },
});
