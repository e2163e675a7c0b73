/*
 * Turns one cart line into a card that can be tapped, swiped away, changed in quantity and given
 * preparation notes. SwipedRow wraps the card and hands it the press handler to use, so taps pass
 * through the row before they reach onPress. TolShoppingCardBase draws the content, with the
 * quantity buttons and the notes footer supplied as functions. Changes go to the cart services;
 * the card then follows the held quantity.
 */
import { StyleSheet } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useIncompleteLotes } from "#/features/catalogue/hooks/useSavingsBundle";
import { getLotesFromCartProduct } from "#/features/catalogue/model/savingsBundles";
import type { TolProductPromotion } from "#/features/catalogue/model/TolProduct";
import { TolUtils } from "#/features/catalogue/services/TolUtils";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { SwipedRow } from "#/ui/widgets/SwipedRow";
import { Touchable } from "#/ui/widgets/Touchable";
import { useHaveSomeQuantityForAProductInShoppingCar } from "../hooks/cartSelectors";
import type { CartProduct, TolShoppingCartLine } from "../model/TolShoppingCart";
import { updateProductInfo } from "../services/cartEdits";
import { CardLineIndicatorsFooter } from "./CardLineIndicatorsFooter";
import { CartQuantitySelector } from "./CartQuantitySelector";
import { type CardOffer, TolShoppingCardBase } from "./TolShoppingCardBase";

const { ABRIR_NOTAS_DE_PRODUCTO_BOTON_CARRITO, QUITAR_PRODUCTO_DEL_CARRITO_SWIPEABLE } = AnalyticsEvents.CARRITO;

/** Discounts that the line has, then the savings bundles to which its product belongs. */
function offersOf(line: TolShoppingCartLine, incompleteLotes: TolProductPromotion[]): CardOffer[] {
  const { product, appliedOffers, appliedCoupons } = line;
  const utils = TolUtils.getInstance();
  // `includes` compares by reference. The hint to add the remaining products therefore appears
  // only if getLotesFromCartProduct gives the same objects here as it gave to useIncompleteLotes
  // in the component; copies would never match.
  return [
    ...utils.getDiscountAndImageFieldsForCards(product.offers, product.coupons, appliedOffers, appliedCoupons),
    ...getLotesFromCartProduct(line).map((lote) => ({
      text: lote.shortDescription,
      image: lote.image,
      subText: incompleteLotes.includes(lote)
        ? TR(I18nConstants.TR_ANYADE_EL_RESTO_DE_PRODUCTOS_PARA_CONSEGUIRLO)
        : undefined,
      // A bundle without a promotionId can still be tapped, but leads nowhere.
      onPress: () =>
        lote.promotionId && navigate(EScreenConstants.OFERTA_LOTE_AHORRO_SCREEN, { promotionId: lote.promotionId }),
    })),
  ];
}

/**
 * Sets the quantity to 0 in one go, whatever it was, unlike the minus button, which goes through
 * asUserRemoveQuantityOnProduct. Both analytics calls run before the cart is touched.
 */
function removeFromCart(product: CartProduct) {
  QUITAR_PRODUCTO_DEL_CARRITO_SWIPEABLE.eventTrack();
  AnalyticsUtils.logRemoveFromCart(product, 0);
  updateProductInfo(product, 0);
}

function openNotes(product: CartProduct) {
  navigate(EScreenConstants.OBADD_PRODUCT_NOTES_MODAL, { product });
  ABRIR_NOTAS_DE_PRODUCTO_BOTON_CARRITO.eventTrack();
}

type Props = { product: TolShoppingCartLine; onPress?: (line: TolShoppingCartLine) => void };

/** A line of the cart. It disappears as soon as its quantity is 0. */
export function OBProductShoppingCarCard({ product: line, onPress }: Props) {
  const { product, prices } = line;
  const { productData, media } = product;
  // Needs to precede the return below, since hooks may not be skipped on some renders.
  const incompleteLotes = useIncompleteLotes(getLotesFromCartProduct(line));
  // Asks the held cart by product id and not the line, which may still carry an older quantity.
  if (!useHaveSomeQuantityForAProductInShoppingCar(product.id)) return null;
  // The offer price is chosen with `||`, so 0 counts as missing: 0 with a plain price of 3.50
  // shows 3.50. The picture is the first media entry, or else the product's imageURL.
  return (
    <SwipedRow
      name={productData.description ?? productData.name}
      onAction={() => removeFromCart(product)}
      onPress={() => onPress?.(line)}
    >
      {(press) => (
        <TolShoppingCardBase
          onPress={press}
          imageUrl={TolUtils.getInstance().getImageUrlResized(media?.[0]?.url ?? productData.imageURL, "SMALL")}
          description={productData.description}
          title={productData.brand?.name}
          price={prices?.finalPriceWithOffers || prices?.price}
          quantityComponent={() => <CartQuantitySelector product={product} style={styles.quantity} />}
          offerAndCouponsList={offersOf(line, incompleteLotes)}
          extraFooter={() => product.purchaseData?.allowComments && <Notes product={product} />}
        />
      )}
    </SwipedRow>
  );
}

/**
 * An empty remark counts as none: the row then shows the invitation to add instructions, in
 * orange. With a remark, textStyle is false, which React Native ignores, and the usual colour
 * stays.
 */
function Notes({ product }: { product: CartProduct }) {
  return (
    <Touchable onPress={() => openNotes(product)}>
      <CardLineIndicatorsFooter
        text={product.remarks || TR(I18nConstants.TR_ANYADIR_INSTRUCCIONES_DE_PREPARACION)}
        textStyle={!product.remarks && { color: AppColors.ORANGE_F8951D }}
        icon={AppImages.IC_COMMENT}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({ quantity: { width: 136 } });
