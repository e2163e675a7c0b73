import { useEffect, useEffectEvent } from "react";
import type { Id } from "#/core/model/Id";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { TaskGetProductById } from "#/features/catalogue/api/productCalls";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TextButton } from "#/ui/widgets/TextButton";
import type { CartProduct } from "../../model/TolShoppingCart";
import { ProductNotes } from "./ProductNotes";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** A product, or the id by which the screen loads it. */
    OBAddProductNotesModal: { product?: CartProduct; productId?: Id } | undefined;
  }
}

async function loadProduct({ product, productId }: { product?: CartProduct; productId?: Id } = {}) {
  if (product) return product;
  if (!productId) throw undefined;
  return new TaskGetProductById().makeCallWithTokenControl({ id: productId });
}

/** Asks how the counter is to prepare a product. */
export function OBAddProductNotesModal({ route, navigation }: ScreenProps<"OBAddProductNotesModal">) {
  const { answer, isLoading } = useLoad(() => loadProduct(route.params), route.params?.productId);
  const product = route.params?.product ?? answer;
  const isMissing = !product && !isLoading;

  function close() {
    // A second tap must not close the screen below.
    if (navigation.isFocused()) navigation.goBack();
  }
  const giveUp = useEffectEvent(close);
  useEffect(() => {
    if (isMissing) giveUp();
  }, [isMissing]);

  const renderCancel = () => (
    <TextButton onPress={goBack} textStyle={textStyles.smallTextButton}>
      {TR(I18nConstants.TR_CANCELAR)}
    </TextButton>
  );
  return (
    <Screen
      toolbar={<OBToolbar title="" imgLeftEnabled={false} rightCustomComponent={renderCancel} />}
      scrolls
      isLoading={!product}
    >
      {product && <ProductNotes key={product.id} product={product} onSaved={close} />}
    </Screen>
  );
}
