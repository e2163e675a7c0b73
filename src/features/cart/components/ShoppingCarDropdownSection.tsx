import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useHaveProductsInShoppingCar } from "../hooks/cartSelectors";
import type { TolShoppingCart } from "../model/TolShoppingCart";
import { OBAnimateDropdownButtonShoppingCardStatus } from "./OBAnimateDropdownButtonShoppingCardStatus";

type Props = {
  selectedProducts?: TolShoppingCart;
  isLoading?: boolean;
  pressTotalButton: () => void;
  /** Something else lies below the panel, such as the tab bar. */
  hideBottomSafeArea?: boolean;
};

/** The totals below a cart. They disappear with its last product, before the online store answers. */
export function ShoppingCarDropdownSection({ pressTotalButton, ...panel }: Props) {
  if (!useHaveProductsInShoppingCar()) return null;
  return (
    <OBAnimateDropdownButtonShoppingCardStatus
      {...panel}
      onPress={pressTotalButton}
      buttonText={TR(I18nConstants.TR_VALIDAR_CARRITO)}
    />
  );
}
