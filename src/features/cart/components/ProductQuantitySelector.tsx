/*
 * Binds a QuantitySelector to one product: the quantity comes from the held cart by id, the limits
 * from the product's priceData. A product that is not in the cart has an undefined quantity. Taps
 * go out through the two callbacks with the product's id, and the cart is not changed here.
 */
import { StyleSheet } from "react-native";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { useStableCallback } from "#/ui/layout/useStableCallback";
import { AppColors } from "#/ui/theme/AppColors";
import {
  type EQuantitySelectorQuantityType,
  QuantitySelector,
  type QuantitySelectorStyles,
} from "#/ui/widgets/QuantitySelector";
import { useSelectedProductInfoById } from "../hooks/cartSelectors";

type Props = QuantitySelectorStyles & {
  product: Pick<TolProduct, "id" | "priceData">;
  quantityType?: EQuantitySelectorQuantityType;
  onPressAdd: (productId: number) => void;
  onPressRemove: (productId: number) => void;
};

/** Shows how much of a product is in the cart. */
export function ProductQuantitySelector({ product, onPressAdd, onPressRemove, buttonsStyle, ...selector }: Props) {
  const { id, priceData } = product;
  const add = useStableCallback(() => onPressAdd(id));
  const remove = useStableCallback(() => onPressRemove(id));
  // The spread stands first so that the props below it win. buttonsStyle is taken out of it to be
  // merged after the default ground, not to replace it.
  return (
    <QuantitySelector
      {...selector}
      quantity={useSelectedProductInfoById(id)?.quantity}
      minQuantity={priceData?.minimumUnit}
      maxQuantity={priceData?.maximumUnit}
      onPressAdd={add}
      onPressRemove={remove}
      buttonsStyle={[styles.ground, buttonsStyle]}
    />
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: AppColors.ORANGE_FFF7EB } });
