import { useEffect, useState } from "react";
import { within } from "#/core/model/within";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { ProductOrigin } from "#/features/catalogue/model/ProductOrigin";
import { asUserHearOfUnfinishedOrder } from "#/features/checkout/use-cases/asUserPlaceOrder";
import { useSelectedAddress } from "#/features/delivery/hooks/useDeliveryAddress";
import { asUserGetBookingInfo } from "#/features/delivery/use-cases/deliverySlots";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { onBackButton } from "#/platform/backButton";
import { useLoad } from "#/ui/layout/useLoad";
import { useStableCallback } from "#/ui/layout/useStableCallback";
import { useSelectedProducts } from "../../hooks/cartSelectors";
import type { TolNotPurchasableItem, TolShoppingCart, TolShoppingCartLine } from "../../model/TolShoppingCart";
import { refreshShoppingCart } from "../../services/storedCart";
import { asUserGetCartSuggestedProducts } from "../../use-cases/asUserGetCartSuggestedProducts";

/** How long the order waits for products to suggest. */
const SUGGESTIONS_PATIENCE_MS = 3000;

/** The products of the cart as the screen lists them. */
function productsInOrder({ products = [], sorts }: TolShoppingCart["productsData"] = {}) {
  const byId = new Map(products.map(({ product }) => [product.id, product]));
  return (sorts?.category ?? []).flatMap((category) => category.products.flatMap((id) => byId.get(id) ?? []));
}

export function useShoppingCarScreenController(navigation: RouteHandle) {
  const selectedProducts = useSelectedProducts();
  const selectedAddress = useSelectedAddress();
  const [itemToReplace, setItemToReplace] = useState<TolNotPurchasableItem>();
  const [isLoading, setIsLoading] = useState(false);
  const [hasOffered, setHasOffered] = useState(false);
  const [isRemovingItems, setIsRemovingItems] = useState(false);

  // If nobody saw how the last payment ended, the cart may still hold what was ordered.
  const { isLoading: isCartComing } = useLoad(() => asUserHearOfUnfinishedOrder().then(() => refreshShoppingCart()));
  useEffect(() => void asUserGetBookingInfo().catch(() => {}), []);

  useEffect(() => {
    if (!itemToReplace) return;
    return onBackButton(() => {
      if (!navigation.isFocused()) return false;
      setItemToReplace(undefined);
      return true;
    });
  }, [itemToReplace, navigation]);

  const openProduct = useStableCallback(({ product }: TolShoppingCartLine) => {
    const productsArray = productsInOrder(selectedProducts?.productsData);
    navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, {
      origin: ProductOrigin.TIENDA,
      productsArray,
      index: productsArray.findIndex(({ id }) => id === product.id),
    });
  });

  function goOn() {
    if (selectedAddress) return navigate(EScreenConstants.COUPONS_AND_DISCOUNTS_SCREEN);
    navigate(EModalConstants.INFO_TEXT_MODAL, {
      title: TR(I18nConstants.TR_NOMBRE_APP),
      body: TR(I18nConstants.TR_ERROR_NO_HAY_NINGUNA_DIRECCION),
      onPress: () => navigate(EScreenConstants.ADD_ADDRESS_SCREEN, { backOnPress: goBack }),
    });
  }

  /** Goes on with the order. The first time, it suggests products that the member may like before that. */
  async function validate() {
    if (hasOffered) return goOn();
    setHasOffered(true);
    setIsLoading(true);
    const suggestions = asUserGetCartSuggestedProducts().catch(() => []);
    const productRecommendationList = (await within(SUGGESTIONS_PATIENCE_MS, suggestions)) ?? [];
    setIsLoading(false);
    // The member may have left meanwhile.
    if (!navigation.isFocused()) return;
    if (!productRecommendationList.length) return goOn();
    navigate(EModalConstants.SHOPPING_CARD_RECOMMENDATIONS_MODAL, {
      productRecommendationList,
      onPress() {
        goBack();
        goOn();
      },
    });
  }

  return {
    selectedProducts,
    isCartComing,
    selectedAddress,
    itemToReplace,
    setItemToReplace,
    isLoading,
    isRemovingItems,
    setIsRemovingItems,
    openProduct,
    validate,
  };
}
