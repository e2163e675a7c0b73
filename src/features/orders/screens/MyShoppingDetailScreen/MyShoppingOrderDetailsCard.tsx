/*
 * Draws one line of a placed order with the card that the cart uses too. The order's line is
 * turned into the cart's form of a product for the quantity selector, and its offers, coupons and
 * bundles into one list of discounts. Whether the product is available decides how much of the
 * card can be used.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { CardLineIndicatorsFooter } from "#/features/cart/components/CardLineIndicatorsFooter";
import { CartQuantitySelector } from "#/features/cart/components/CartQuantitySelector";
import { TolShoppingCardBase } from "#/features/cart/components/TolShoppingCardBase";
import type { CartProduct } from "#/features/cart/model/TolShoppingCart";
import { getLoteFromTolProduct } from "#/features/catalogue/model/savingsBundles";
import { TolUtils } from "#/features/catalogue/services/TolUtils";
import { AppImages } from "#/ui/theme/AppImages";
import type { MyShoppingOrderLine } from "../../model/MyShoppingOrderDetail";

/** The product as the cart takes it, with the note of the order's line. */
const toCartProduct = ({ product, remarks }: MyShoppingOrderLine): CartProduct => ({
  id: product.productId,
  code: "",
  productType: product.productType,
  productData: { name: product.productData.largeDescription ?? "", brand: { name: product.productData.brand } },
  priceData: { ...product.catalogData, prices: [] },
  remarks,
});

/**
 * Either list may be left out and then counts as empty. Both go in twice: once for the discounts
 * of single offers and coupons, and once to find the bundles.
 */
function discountsOf({ productOffers = [], productCoupons = [] }: MyShoppingOrderLine["product"]) {
  const bundles = getLoteFromTolProduct({ coupons: productCoupons, offers: productOffers });
  // Bundles come last and get an empty `value`, so that all entries have the same fields.
  return [
    ...TolUtils.getInstance().getDiscountAndImageFieldsForCards(productOffers, productCoupons),
    ...bundles.map(({ image, shortDescription }) => ({ image, text: shortDescription, value: "" })),
  ];
}

type Props = {
  line: MyShoppingOrderLine;
  /**
   * Called only for products that are available.
   */
  onPress: (line: MyShoppingOrderLine) => void;
  style?: StyleProp<ViewStyle>;
};

/** A product of a placed order. One that is still sold can go into the cart again. */
export function MyShoppingOrderDetailsCard({ line, onPress, style }: Props) {
  const { product, quantity, remarks } = line;
  // `availability` steers three things together: the press, the look of the card and the selector.
  // The selector is about the cart, while `x` with `quantity` in the extra title is what was
  // ordered: "x3" stays whatever the cart holds.
  const { availability, productData, priceData } = product;
  return (
    <TolShoppingCardBase
      onPress={availability ? () => onPress(line) : undefined}
      imageUrl={TolUtils.getInstance().getImageUrlResized(productData.imageURL, "SMALL")}
      description={productData.largeDescription}
      extraTitle={`x${quantity}`}
      title={productData.brand}
      notAvailable={!availability}
      price={priceData.finalPriceWithPromotions}
      quantityComponent={() =>
        availability && <CartQuantitySelector product={toCartProduct(line)} style={styles.quantity} />
      }
      offerAndCouponsList={discountsOf(product)}
      extraFooter={() => !!remarks && <CardLineIndicatorsFooter text={remarks} icon={AppImages.IC_COMMENT} />}
      style={style}
    />
  );
}

const styles = StyleSheet.create({ quantity: { width: 136 } });
