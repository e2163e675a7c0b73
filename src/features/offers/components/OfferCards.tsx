import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { useNfcData } from "#/core/state/useNfcData";
import {
  type VisualizationListType,
  VisualizationListTypeFavourites,
  VisualizationListTypeOffers,
} from "#/features/catalogue/model/VisualizationListType";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { FittedText } from "#/ui/widgets/FittedText";
import { useCouponName, useIsUseSavedOffer } from "../hooks/coupons";
import type { CouponEntity } from "../model/CouponEntity";
import { CouponEntityFormatter } from "../services/CouponEntityFormatter";
import { OBSegmentation } from "./CouponWidgets";
import { OBOfferAction } from "./OBOfferAction";
import { OfferActionButton } from "./OfferActionButton";
import { BoldTextWhitLabel, OfferDescriptionCard } from "./OfferDescriptionCard";

const { ANYADIR_DESDE_OFERTA, IR_DETALLES_FAVORITO } = AnalyticsEvents.ACCIONES_DE_OFERTAS;

type Props = {
  offer: CouponEntity;
  /** The card's place in its list, counted from 0. */
  index?: number;
  onPress: (offer: CouponEntity) => void;
};

/** A savings coupon in the list. */
export function OBMyOffersCard({ offer, index, onPress }: Props) {
  const { supportsNFC } = useNfcData();
  const isSaved = useIsUseSavedOffer(offer);
  const open = () => onPress(offer);
  return (
    <OfferDescriptionCard
      onPress={open}
      image={{ uri: offer.image }}
      topAbsoluteView={
        <Image
          source={offer.worker ? AppImages.IC_PERCENTAGE_ORANGE : AppImages.IC_PERCENTAGE_BLUE}
          style={styles.badge}
        />
      }
      title={useCouponName(offer)}
      titleButton={!supportsNFC && <OBOfferAction offer={offer} isSaved={isSaved} touchableStyle={styles.basket} />}
      subtitle={offer.worker?.name}
      bottomFirstSection={<Worth offer={offer} />}
      bottomThirdSection={<Action offer={offer} index={index} onOpen={open} ListType={VisualizationListTypeOffers} />}
      style={styles.card}
    />
  );
}

/** A favourites offer in the list. */
export function OBMyFavouritesCard({ offer, index, onPress }: Props) {
  function open() {
    IR_DETALLES_FAVORITO.eventTrack();
    onPress(offer);
  }
  return (
    <OfferDescriptionCard
      onPress={open}
      image={{ uri: offer.image }}
      topAbsoluteView={<OBSegmentation product={offer} style={styles.reason} />}
      title={useCouponName(offer)}
      bottomFirstSection={<Worth offer={offer} />}
      bottomThirdSection={
        <Action offer={offer} index={index} onOpen={open} ListType={VisualizationListTypeFavourites} />
      }
      style={styles.card}
    />
  );
}

function Worth({ offer }: { offer: CouponEntity }) {
  const { label, value } = CouponEntityFormatter.getCouponDiscountDescription(offer);
  if (label) return <BoldTextWhitLabel label={label} text={value} />;
  return (
    <View style={styles.free}>
      <FittedText style={styles.freeText}>{value}</FittedText>
    </View>
  );
}

type ActionProps = {
  offer: CouponEntity;
  index?: number;
  onOpen: () => void;
  ListType: new () => VisualizationListType;
};

function Action({ offer, index = 0, onOpen, ListType }: ActionProps) {
  const [placement] = useState(() => ({ type: new ListType(), position: index }));
  return (
    <View style={styles.action}>
      <OfferActionButton
        coupon={offer}
        defaultOnPress={onOpen}
        visualizationList={placement}
        analyticEventOnAddProduct={() => ANYADIR_DESDE_OFERTA.eventTrack()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 6, marginHorizontal: 15 },
  badge: { width: 30, height: 30, marginTop: -4, marginLeft: -4, resizeMode: "contain" },
  // A long one reaches beyond the picture at both sides.
  reason: { marginTop: -6, marginLeft: -9, marginRight: -15 },
  basket: { alignSelf: "flex-start" },
  action: { flexDirection: "row", justifyContent: "flex-end", width: "100%", maxWidth: 145, paddingLeft: 5 },
  free: { paddingHorizontal: 6, paddingVertical: 3, borderRadius: 8, backgroundColor: AppColors.BLUE_E5FBFF },
  freeText: { ...textStyles.rowLabel, fontFamily: AppFonts.Nunito_Extra_Bold },
});
