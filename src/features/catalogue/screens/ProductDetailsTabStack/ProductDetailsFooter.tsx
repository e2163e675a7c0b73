import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useNfcData } from "#/core/state/useNfcData";
import { CartQuantitySelector } from "#/features/cart/components/CartQuantitySelector";
import { useSelectedProductInfoById } from "#/features/cart/hooks/cartSelectors";
import { addProductOrOpenNotesModal } from "#/features/cart/use-cases/quantitySteps";
import { AddProductIntoListButton } from "#/features/lists/components/AddProductIntoListButton";
import { OBOfferAction } from "#/features/offers/components/OBOfferAction";
import { OfferActionButton } from "#/features/offers/components/OfferActionButton";
import { useIsUseSavedOffer } from "#/features/offers/hooks/coupons";
import { type CouponEntity, ECouponGroup, ECouponType } from "#/features/offers/model/CouponEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { shadows } from "#/ui/theme/shadows";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBProductChangeNotesButton } from "../../components/OBProductChangeNotesButton";
import type { TolProduct } from "../../model/TolProduct";
import type { ListPlacement } from "../../model/VisualizationListType";
import { TolUtils } from "../../services/TolUtils";

type SelectorProps = { product: TolProduct; placement?: ListPlacement; textWidth: number };

function Selector({ product, placement, textWidth }: SelectorProps) {
  return (
    <CartQuantitySelector
      product={product}
      onPressAdd={() => addProductOrOpenNotesModal(product, undefined, placement)}
      textViewStyle={{ minWidth: textWidth }}
      style={styles.selector}
    />
  );
}

type Props = { offer?: CouponEntity; product?: TolProduct; visualizationListType?: ListPlacement };

/** What can be done with the product or the offer of the page. */
export function ProductDetailsBottomRowOptions({ offer, product, visualizationListType }: Props) {
  const { supportsNFC } = useNfcData();
  const remarks = useSelectedProductInfoById(product?.id)?.remarks;
  const isSaved = useIsUseSavedOffer(offer);
  const isOnline = !!offer?.isOnlineAvailable;
  const isGroupOffer =
    isOnline && ((offer?.products?.length ?? 0) > 1 || (offer?.type === ECouponType.PROMOTION && !product));
  const isForStores = !!offer && offer.source !== ECouponGroup.FAVOURITES && !supportsNFC;
  const isForWholePurchase = isOnline && offer?.type === ECouponType.VEREZOABLE;
  if (!product && !isGroupOffer && !isForStores && !isForWholePurchase) return <OBSafeAreaView top={false} />;
  return (
    <OBSafeAreaView top={false} style={styles.ground}>
      <View style={styles.bar}>
        {product && (
          <Action>
            <AddProductIntoListButton product={product} />
          </Action>
        )}
        {TolUtils.getInstance().haveProductNotes(product) && (
          <Action>
            <OBProductChangeNotesButton product={product} remarks={remarks} style={styles.note} />
          </Action>
        )}
        {isForStores && <OBOfferAction offer={offer} isSaved={isSaved} />}
        <View style={styles.right}>
          {product?.priceData && !isGroupOffer ? (
            <Selector product={product} placement={visualizationListType} textWidth={80} />
          ) : (
            offer && <OfferActionButton coupon={offer} />
          )}
        </View>
      </View>
    </OBSafeAreaView>
  );
}

const Action = ({ children }: { children: ReactNode }) => (
  <>
    {children}
    <View style={styles.separator} />
  </>
);

/** While products are being added to a placed order. */
export function ProductDetailsOnlyAddFooterSection({ product }: { product?: TolProduct }) {
  if (!product) return null;
  return (
    <OBSafeAreaView top={false} style={styles.ground}>
      <View style={styles.addRow}>
        <Selector product={product} textWidth={60} />
      </View>
      <View style={styles.finish}>
        <OBButton
          text={TR(I18nConstants.TR_FINALIZAR)}
          onPress={() => navigate(EModalConstants.ADD_PRODUCTS_TO_MY_SHOPPING_CONFIRM_UPDATE)}
        />
      </View>
    </OBSafeAreaView>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: AppColors.WHITE_FFF, ...shadows.tabBar },
  bar: { height: 80, flexDirection: "row", alignItems: "center", gap: 15, paddingHorizontal: 15 },
  // Takes touches all around, though it looks as wide as its picture.
  note: { width: 44, height: 44, marginHorizontal: -8.5 },
  separator: { width: 1, height: 35, backgroundColor: AppColors.GREY_E3E3E3 },
  right: { flex: 1, alignItems: "flex-end" },
  selector: { width: "100%", maxWidth: 190 },
  addRow: { height: 70, alignItems: "flex-end", justifyContent: "center", paddingHorizontal: 15 },
  finish: { paddingHorizontal: 15, paddingBottom: 15 },
});
