/*
 * Shows one page of a product pager: a spinner while loading, then a failure view or the details.
 * The controller hook supplies the data, and this component decides how a failure looks, depending
 * on whether other pages exist. It also reports each change of product to its parent. The details
 * are arranged by a template with named slots, whose footer stays below the scrolling part.
 */
import { type ReactNode, useEffect, useEffectEvent } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { AddProductsToMyShoppingStateCard } from "#/features/cart/components/AddProductsToMyShoppingStateCard";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { PartialSectionBackgroundColor } from "#/ui/widgets/PartialSectionBackgroundColor";
import { TextButton } from "#/ui/widgets/TextButton";
import { ProductHorizontalList } from "../../components/ProductHorizontalList";
import type { TolProduct } from "../../model/TolProduct";
import { ObExtraInfoProductDetails } from "./ObExtraInfoProductDetails";
import { ProductDetailsDescriptionSection } from "./ProductDetailsDescriptionSection";
import { ProductDetailsBottomRowOptions, ProductDetailsOnlyAddFooterSection } from "./ProductDetailsFooter";
import { ProductDetailsHeaderSection } from "./ProductDetailsHeaderSection";
import { type ProductDetailScreenProps, useProductDetailsController } from "./useProductDetailsController";

type Props = ProductDetailScreenProps & {
  /** The page is the one on the screen. */
  isShown: boolean;
  /** There are no other pages to go to. */
  isAlone: boolean;
  /** Tells the product that the page shows. */
  onProduct: (product?: TolProduct) => void;
};

/** Everything about one product, or about the offer that stands for it. */
export function ProductDetailScreen({ isShown, isAlone, onProduct, ...shown }: Props) {
  // The three props for the pager are split off above; the controller gets the rest, with isShown
  // as a separate argument.
  const controller = useProductDetailsController(shown, isShown);
  const { product, offer, apMode, loadingTolProduct, hasFailed, failure } = controller;

  // The effect event always calls the latest onProduct without being a dependency. A parent that
  // passes a new function on each render therefore causes no extra call; only a changed product
  // does. The first call comes on mount and may carry undefined.
  const tellProduct = useEffectEvent(onProduct);
  useEffect(() => tellProduct(product), [product]);

  // A lone page has nothing else to offer, so its failure opens a dialog that is given goBack.
  // With neighbours the pager stays usable, so the failure is shown within the page, with a retry
  // button.
  const closesPager = hasFailed && isAlone;
  useEffect(() => {
    if (closesPager) DialogUtils.showGeneralConnectionErrorModal(failure, undefined, goBack);
  }, [closesPager, failure]);

  // Loading is tested before failure, so the spinner takes precedence if both are set.
  if (loadingTolProduct) return <LoadingView translucent={false} />;
  if (hasFailed) {
    // Nothing is drawn for a lone page, since the dialog opened by the effect above already tells
    // of the failure.
    return isAlone ? null : (
      <View style={styles.failure}>
        <ListEmptyComponent
          title={TR(I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_RECUPERAR_EL_PRODUCTO)}
          style={styles.message}
        />
        <TextButton onPress={controller.retry}>{TR(I18nConstants.TR_REINTENTAR)}</TextButton>
      </View>
    );
  }
  // In apMode the footer offers only adding; otherwise it has the full row of options, which also
  // needs the offer and the list type the page was opened with.
  return (
    <DetailsTemplate
      header={<ProductDetailsHeaderSection tolProduct={product} offer={offer} />}
      banner={<AddProductsToMyShoppingStateCard style={styles.apMode} />}
      details={<ProductDetailsDescriptionSection tolProduct={product} offer={offer} />}
      recommendProducts={<RelatedProducts controller={controller} />}
      extraInfo={<ObExtraInfoProductDetails product={product} />}
      footer={
        apMode ? (
          <ProductDetailsOnlyAddFooterSection product={product} />
        ) : (
          <ProductDetailsBottomRowOptions
            offer={offer}
            product={product}
            visualizationListType={shown.visualizationListType}
          />
        )
      }
    />
  );
}

function RelatedProducts({ controller }: { controller: ReturnType<typeof useProductDetailsController> }) {
  const { productAffinities, isLoadingAffinities, onPressAffinity, affinitiesVisualizationListType } = controller;
  // The section disappears only when loading is over and nothing was found. During loading it
  // stays, so the list can show its loading state.
  if (!isLoadingAffinities && productAffinities.length === 0) return null;
  return (
    <PartialSectionBackgroundColor backgroundColor={AppColors.GREY_F2F2F2} containerStyle={styles.related}>
      <ProductHorizontalList
        title={TR(I18nConstants.TR_TAMBIEN_TE_PUEDE_INTERESAR)}
        data={productAffinities}
        onPressProduct={onPressAffinity}
        isLoading={isLoadingAffinities}
        visualizationListType={affinitiesVisualizationListType}
      />
    </PartialSectionBackgroundColor>
  );
}

type Slots = "header" | "banner" | "details" | "recommendProducts" | "extraInfo" | "footer";

/**
 * Each slot may be left out and then renders nothing, except that the extraInfo wrapper keeps its
 * margins of 15 and 10.
 */
export function DetailsTemplate({
  header,
  banner,
  details,
  recommendProducts,
  extraInfo,
  footer,
}: Partial<Record<Slots, ReactNode>>) {
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {header}
        {banner}
        {details}
        {recommendProducts}
        <View style={styles.extraInfo}>{extraInfo}</View>
      </ScrollView>
      {footer}
    </View>
  );
}

/**
 * The failure message has flexGrow 0 so that it does not take up the free height; it and the retry
 * button are centred together, 30 apart.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  content: { paddingVertical: 15 },
  failure: { flex: 1, alignItems: "center", justifyContent: "center", gap: 30 },
  message: { flexGrow: 0 },
  apMode: { marginHorizontal: 15, marginBottom: 15 },
  related: { marginTop: 15, marginBottom: 10 },
  extraInfo: { marginTop: 15, marginBottom: 10 },
});
