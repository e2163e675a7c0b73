/*
 * Holds two ready-made ChevronTitleCard buttons that differ in how they reach their target. The
 * turn button navigates at once, while the leaflet button first has to look up a filter and then
 * opens a product list with it. Both pass the caller's style through to the card.
 */
import { type StyleProp, StyleSheet, Text, type ViewStyle } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { watchScreen } from "#/core/navigation/watchScreen";
import { openLandingList } from "#/features/catalogue/services/openCatalogue";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { asUserGetDiscountsFilter } from "../use-cases/productSelections";
import { ChevronTitleCard } from "./ChevronTitleCard";

type Props = { style?: StyleProp<ViewStyle> };

/**
 * Tracks the press before the lookup, so it is counted even when no list opens. The screen watch
 * has to start before the await as well, because it must refer to the screen on which the button
 * was pressed.
 */
async function openLeaflet() {
  AnalyticsEvents.BUSQUEDA.PULSAR_ASI_SE_AHORA_HOME_BOTON.eventTrack();
  const isStillInFront = watchScreen();
  const leaflet = await asUserGetDiscountsFilter();
  // A user who has moved on during the lookup is not pulled into the list.
  if (isStillInFront()) openLandingList(leaflet, { title: TR(I18nConstants.TR_TU_FOLLETO_DEL_MES) });
}

/** Leads to the products of the month's leaflet. Does nothing when there is no leaflet. */
export function SeeDiscountProductsButton({ style }: Props) {
  // The inner Text changes only the font family and inherits the red of titleStyle. A rejected
  // lookup ends in the empty catch, so the press then has no visible effect.
  return (
    <ChevronTitleCard
      image={AppImages.IC_FOLLETO}
      title={
        <Text>
          {`${TR(I18nConstants.TR_ASI_CONT).toUpperCase()} `}
          <Text style={styles.heavy}>{TR(I18nConstants.TR_CONT_SE_AHORRA).toUpperCase()}</Text>
        </Text>
      }
      titleStyle={styles.leaflet}
      subTitle={TR(I18nConstants.TR_VER_PRODUCTOS_DEL_FOLLETO)}
      onPress={() => void openLeaflet().catch(() => {})}
      style={style}
    />
  );
}

/** Leads to the turns at the counters of a store. */
export function RequestTurnButton({ style }: Props) {
  return (
    <ChevronTitleCard
      image={AppImages.IC_ASK_FOR_TURN}
      title={TR(I18nConstants.TR_PEDIR_TURNO)}
      titleStyle={styles.turn}
      onPress={() => navigate(EScreenConstants.TURN_REQUEST_SCREEN)}
      style={style}
    />
  );
}

const styles = StyleSheet.create({
  leaflet: { fontFamily: AppFonts.Nunito_Regular, color: AppColors.TEXT_E61F48 },
  heavy: { fontFamily: AppFonts.Nunito_Extra_Bold },
  turn: { color: AppColors.TEXT_565466 },
});
