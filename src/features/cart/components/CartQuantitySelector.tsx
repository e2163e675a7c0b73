import { ProductQuantitySelector } from "#/features/catalogue/components/ProductQuantitySelector";
import {
  EQuantitySelectorQuantityType,
  type QuantitySelectorStyles,
} from "#/features/catalogue/components/QuantitySelector";
import { EProductType } from "#/features/catalogue/model/EProductType";
import type { CartProduct } from "../model/TolShoppingCart";
import { addProductOrOpenNotesModal, asUserRemoveQuantityOnProduct } from "../use-cases/quantitySteps";

type Props = QuantitySelectorStyles & {
  product: CartProduct;
  /** Adds the product in a way of its own. */
  onPressAdd?: () => void;
};

/** Shows and changes how much of a product is in the cart. */
export function CartQuantitySelector({ product, onPressAdd, ...styles }: Props) {
  const isByWeight = product.productType === EProductType.PESO;
  return (
    <ProductQuantitySelector
      product={product}
      quantityType={isByWeight ? EQuantitySelectorQuantityType.KG : undefined}
      onPressAdd={onPressAdd ?? (() => addProductOrOpenNotesModal(product))}
      onPressRemove={() => asUserRemoveQuantityOnProduct(product)}
      {...styles}
    />
  );
}
