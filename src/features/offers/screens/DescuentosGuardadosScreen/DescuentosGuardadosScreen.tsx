import { FlatList, StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { bodyColumn, Screen, useScreenEnd } from "#/ui/layout/Screen";
import { useLines } from "#/ui/layout/useLines";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { FittedText } from "#/ui/widgets/FittedText";
import { OBCard } from "#/ui/widgets/OBCard";
import { OBImage } from "#/ui/widgets/OBImage";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { OfferCodeTextBox } from "../../components/CouponWidgets";
import { OBOfferAction } from "../../components/OBOfferAction";
import { OffersEmptyView } from "../../components/OffersEmptyView";
import { useCouponName, useUserSavedOffers } from "../../hooks/coupons";
import type { CouponEntity } from "../../model/CouponEntity";
import { CouponEntityFormatter } from "../../services/CouponEntityFormatter";

/** The coupons that the member has saved for the till, with their codes. */
export function DescuentosGuardadosScreen() {
  const end = useScreenEnd();
  return (
    <Screen
      toolbar={<OBToolbar title={TR(I18nConstants.TR_DESCUENTOS_GUARDADOS)} imgLeftSource={AppImages.IC_CLOSE} />}
    >
      <FlatList
        data={useUserSavedOffers()}
        keyExtractor={({ couponCode }) => couponCode}
        renderItem={({ item }) => <SavedCoupon coupon={item} />}
        ListEmptyComponent={
          <OffersEmptyView text={TR(I18nConstants.TR_NO_TIENES_NINGUN_CUPON_GUARDADO)} top={0} style={styles.empty} />
        }
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.list, { paddingBottom: end }]}
      />
    </Screen>
  );
}

function SavedCoupon({ coupon }: { coupon: CouponEntity }) {
  return (
    <OBCard style={styles.card}>
      <View style={styles.row}>
        <OBImage source={{ uri: coupon.image }} resizeMode="contain" style={styles.picture} />
        <Text style={styles.name} numberOfLines={useLines(4)} maxFontSizeMultiplier={1.5}>
          {useCouponName(coupon)}
        </Text>
        <OBOfferAction offer={coupon} isSaved onPress={() => animateNextLayout("easeInEaseOut")} />
      </View>
      <View style={styles.row}>
        <View style={styles.worth}>
          <FittedText style={styles.amount}>{CouponEntityFormatter.getImportWithType(coupon.import)}</FittedText>
          <Text style={styles.ofDiscount} maxFontSizeMultiplier={1.25}>
            {TR(I18nConstants.TR_DE_DESCUENTO)}
          </Text>
        </View>
        <OfferCodeTextBox offer={coupon} style={styles.code} />
      </View>
    </OBCard>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, ...bodyColumn, gap: 10, paddingTop: 10, paddingHorizontal: 15 },
  empty: { flex: 1, justifyContent: "center", paddingHorizontal: 15 },
  card: { gap: 15, padding: 15 },
  row: { flexDirection: "row", gap: 15 },
  picture: { width: 90, height: 80 },
  name: { ...textStyles.rowLabel, flex: 1, minWidth: 0 },
  worth: { width: 90, alignItems: "center", justifyContent: "center" },
  amount: { ...textStyles.pageHeading, textAlign: "center" },
  ofDiscount: { ...textStyles.small, textAlign: "center" },
  code: { flex: 1 },
});
