import type { StyleProp, ViewStyle } from "react-native";
import { ProductQuantitySelector } from "#/features/catalogue/components/ProductQuantitySelector";
import { EQuantitySelectorQuantityType } from "#/features/catalogue/components/QuantitySelector";
import { EProductType } from "#/features/catalogue/model/EProductType";
import type { CartProduct } from "../model/TolShoppingCart";
import { TolShoppingCarUtils } from "../services/TolShoppingCarUtils";
import { asUserRemoveQuantityOnProduct } from "../use-cases/quantitySteps";

type Props = { product: CartProduct; style?: StyleProp<ViewStyle> };

/** Shows and changes how much of a product is in the cart. */
export function CartQuantitySelector({ product, style }: Props) {
  const isByWeight = product.productType === EProductType.PESO;
  return (
    <ProductQuantitySelector
      product={product}
      quantityType={isByWeight ? EQuantitySelectorQuantityType.KG : undefined}
      onPressAdd={() => TolShoppingCarUtils.getInstance().addProductOrOpenNotesModal(product)}
      onPressRemove={() => asUserRemoveQuantityOnProduct(product)}
      style={style}
    />
  );
}
