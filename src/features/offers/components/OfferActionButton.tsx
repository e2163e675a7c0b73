import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { transformAppLocaleText } from "#/core/state/transformAppLocaleText";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { CartQuantitySelector } from "#/features/cart/components/CartQuantitySelector";
import type { CartProduct } from "#/features/cart/model/TolShoppingCart";
import { addProductOrOpenNotesModal } from "#/features/cart/use-cases/quantitySteps";
import { EProductType } from "#/features/catalogue/model/EProductType";
import type { ListPlacement } from "#/features/catalogue/model/VisualizationListType";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBButton } from "#/ui/widgets/OBButton";
import { useCouponAction } from "../hooks/useCouponAction";
import { type CouponEntity, type CouponProduct, ECouponType } from "../model/CouponEntity";

type Props = {
  coupon: CouponEntity;
  style?: StyleProp<ViewStyle>;
  /** For a coupon with nothing to open or buy. Without this such a coupon has no button. */
  defaultOnPress?: () => void;
  analyticEventOnAddProduct?: () => void;
  visualizationList?: ListPlacement;
};

/** The product as the cart takes it: the coupon holds enough of it. */
function toCartProduct({ id, priceData, ...texts }: CouponProduct, language: string): CartProduct {
  return {
    id: Number(id),
    code: "",
    productType: priceData?.priceUnitType === "kg" ? EProductType.PESO : EProductType.UNIDAD,
    priceData: priceData as CartProduct["priceData"],
    productData: {
      name: texts.name.es ?? "",
      description: transformAppLocaleText(texts.description, language),
      brand: { id: "", name: transformAppLocaleText(texts.brand, language) },
    },
  };
}

/** The action at the foot of an offer's card. */
export function OfferActionButton({
  coupon,
  style,
  defaultOnPress,
  analyticEventOnAddProduct,
  visualizationList,
}: Props) {
  const language = useAppLanguage();
  const { isLoading, isApplied, onPress } = useCouponAction(coupon);
  const { type, isOnlineAvailable, products = [] } = coupon;
  const frame = [styles.button, style];

  if (isOnlineAvailable && (products.length > 1 || type === ECouponType.PROMOTION))
    return <OBButton text={TR(I18nConstants.TR_VER)} isLoading={isLoading} onPress={onPress} style={frame} />;
  if (isOnlineAvailable && type === ECouponType.VEREZOABLE) {
    const text = TR(isApplied ? I18nConstants.TR_ANYADIDO : I18nConstants.TR_ANYADIR);
    return <OBButton text={text} enabled={!isApplied} isLoading={isLoading} onPress={onPress} style={frame} />;
  }
  if (products[0]?.id) {
    const product = toCartProduct(products[0], language);
    return (
      <CartQuantitySelector
        product={product}
        onPressAdd={() => {
          analyticEventOnAddProduct?.();
          addProductOrOpenNotesModal(product, undefined, visualizationList);
        }}
        style={styles.selector}
      />
    );
  }
  return defaultOnPress ? <OBButton text={TR(I18nConstants.TR_VER)} onPress={defaultOnPress} style={frame} /> : null;
}

const styles = StyleSheet.create({
  button: { width: 80, flexShrink: 1, paddingVertical: 13 },
  selector: { flex: 1 },
});
