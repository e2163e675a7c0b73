/*
 * Connects the quantity buttons to the edits of the cart. ProductQuantitySelector reads the
 * quantity and reports taps; the handlers given to it here ignore the id it sends and work on the
 * whole product. Removing goes through withCart, while adding is handed straight to
 * addProductOrOpenNotesModal unless the caller gives onPressAdd.
 */
import { EProductType } from "#/features/catalogue/model/EProductType";
import { EQuantitySelectorQuantityType, type QuantitySelectorStyles } from "#/ui/widgets/QuantitySelector";
import type { CartProduct } from "../model/TolShoppingCart";
import { withCart } from "../services/cartEdits";
import { addProductOrOpenNotesModal, asUserRemoveQuantityOnProduct } from "../use-cases/quantitySteps";
import { ProductQuantitySelector } from "./ProductQuantitySelector";

type Props = QuantitySelectorStyles & {
  product: CartProduct;
  /** Replaces the usual way of adding the product. */
  onPressAdd?: () => void;
};

/** Shows and changes how much of a product is in the cart. */
export function CartQuantitySelector({ product, onPressAdd, ...styles }: Props) {
  // Only PESO products name a unit; undefined leaves the choice to the selector.
  const isByWeight = product.productType === EProductType.PESO;
  return (
    <ProductQuantitySelector
      product={product}
      quantityType={isByWeight ? EQuantitySelectorQuantityType.KG : undefined}
      onPressAdd={onPressAdd ?? (() => addProductOrOpenNotesModal(product))}
      onPressRemove={() => withCart(() => asUserRemoveQuantityOnProduct(product))}
      {...styles}
    />
  );
}
