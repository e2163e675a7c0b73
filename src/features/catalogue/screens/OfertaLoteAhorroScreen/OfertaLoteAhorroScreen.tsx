/*
 * Shows a savings bundle as a grid of product cards under a search header, with a floating button
 * on top. The screen calls its hook once, gives the search action to the header and spreads
 * everything else into the list section. That section draws the bundle's title, dates, banners and
 * explanation as the list's own header, so they scroll away with the products. Without products
 * the list shows a loading or failure text instead.
 */
import { FlashList } from "@shopify/flash-list";
import { Image, StyleSheet, Text, View } from "react-native";
import { DateFormats } from "#/core/model/DateFormats";
import type { Id } from "#/core/model/Id";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { BannerSlider } from "#/features/banners/components/BannerSlider";
import type { BannerContentEntity } from "#/features/banners/model/BannerContentEntity";
import { AddProductsToMyShoppingStateCard } from "#/features/cart/components/AddProductsToMyShoppingStateCard";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useMaxColumns } from "#/ui/format/TabletUtils";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { CheckedRowWithButton } from "#/ui/widgets/CheckedRowWithButton";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";
import { WarningBox } from "#/ui/widgets/WarningBox";
import { ApFloatingButton, useEndWithButton } from "../../components/ApFloatingButton";
import { OBProductCard } from "../../components/OBProductCard";
import { StoreSearchField } from "../../components/StoreSearchField";
import { useLoteDiscountImage } from "../../hooks/useSavingsBundle";
import type { PromotionLoteInfo } from "../../model/PromotionLoteInfo";
import { useOfertaLoteAhorroScreen } from "./useOfertaLoteAhorroScreen";

/**
 * Merges this route into the app-wide parameter list, which is what gives ScreenProps and the
 * screen's hook their typed parameters. The analytics part is optional, so the screen can also be
 * opened with a promotion id alone.
 */
declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    OfertaLoteAhorroScreen: {
      promotionId: Id;
      /** The promotion of the banner that led here. */
      promotionInfoAnalytics?: { id?: string; promotion?: string };
    };
  }
}

/** The products whose discount counts when they are bought together. */
export function OfertaLoteAhorroScreen({ route: { params } }: ScreenProps<"OfertaLoteAhorroScreen">) {
  // The search action is taken out here because it belongs to the header; the remaining fields
  // must match the list section's props exactly.
  const { onPressSearch, ...bundle } = useOfertaLoteAhorroScreen(params);
  return (
    <SimpleListHeaderTemplate
      edges={["top", "left", "right"]}
      headerSection={<OfertaLoteAhorroHeader onPressSearch={onPressSearch} />}
    >
      <AddProductsToMyShoppingStateCard style={styles.apMode} />
      <OfertaLoteAhorroListSection {...bundle} />
      <ApFloatingButton />
    </SimpleListHeaderTemplate>
  );
}

/**
 * Going back uses the global navigation helper, so the header needs no navigation prop. Touching
 * the search field calls onPressSearch.
 */
const OfertaLoteAhorroHeader = ({ onPressSearch }: { onPressSearch: () => void }) => (
  <View style={styles.head}>
    <OBTouchableImage source={AppImages.IC_ARROW_TO_LEFT} onPress={goBack} style={styles.back} />
    <StoreSearchField onTouchContainer={onPressSearch} style={styles.search} />
  </View>
);

/**
 * Derived from the hook's return type, so a field added there or renamed is checked here by the
 * compiler without a second list of types.
 */
type ListProps = Omit<ReturnType<typeof useOfertaLoteAhorroScreen>, "onPressSearch">;

function OfertaLoteAhorroListSection({
  promotionInfo,
  isLoading,
  isRefreshing,
  onRefresh,
  isPromotionAdded,
  banners,
  isApMode,
  visualizationListType,
  onPressProduct,
}: ListProps) {
  // The index is part of each key because a bundle may hold one product twice: product 5 at places
  // 0 and 3 gets "5 0" and "5 3". The header waits for the loaded promotion, while the empty
  // component covers both the time before that and a load that brought nothing. The column count
  // and the bottom padding come from hooks called inside the props, so this element must be built
  // on every render, with no early return above it.
  return (
    <FlashList
      data={promotionInfo?.products}
      keyExtractor={({ id }, index) => `${id} ${index}`}
      numColumns={useMaxColumns()}
      renderItem={({ item, index }) => (
        <View style={styles.cell}>
          <OBProductCard
            product={item}
            index={index}
            onPress={onPressProduct}
            visualizationListType={visualizationListType}
          />
        </View>
      )}
      ListHeaderComponent={
        promotionInfo && (
          <OfertaLoteListHeader promotionInfo={promotionInfo} isPromotionAdded={isPromotionAdded} banners={banners} />
        )
      }
      ListEmptyComponent={
        <View style={styles.empty}>
          <ListEmptyComponent
            isLoading={isLoading}
            title={TR(I18nConstants.TR_NO_SE_HAN_PODIDO_DESCARGAR_LOS_DATOS_DE_LA_PROMOCION)}
          />
        </View>
      }
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, onRefresh)}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ ...styles.content, paddingBottom: useEndWithButton(isApMode) }}
    />
  );
}

type HeaderProps = { promotionInfo: PromotionLoteInfo; isPromotionAdded: boolean; banners?: BannerContentEntity };

function OfertaLoteListHeader({ promotionInfo, isPromotionAdded, banners }: HeaderProps) {
  // Both dates may be missing, but the product list may not, as its length is read for the count
  // line.
  const { title, from, to, products } = promotionInfo;
  // The slider needs its width in numbers, and slide and slider share it so that one banner fills
  // the view: a width of 400 gives 380. It comes from a hook, so it follows a change of the app's
  // size.
  const itemWidth = useAppSize().width - 20;
  // A missing date becomes undefined instead of failing. The period is shown only when both ends
  // exist, so a bundle with just a start date has no date line.
  const [first, last] = [from, to].map((date) => date?.format(DateFormats.DD__MM__YYYY));
  return (
    <View style={styles.listHead}>
      <View style={styles.texts}>
        <Text style={textStyles.pageHeading} accessibilityRole="header">
          {title}
        </Text>
        {!!first && !!last && (
          <Text style={textStyles.small}>{TR(I18nConstants.TR_OFERTA_DESDE_HASTA_PLACEHOLDER, first, last)}</Text>
        )}
        <Text style={textStyles.caption}>{TR(I18nConstants.TR_X_PRODUCTOS, products.length)}</Text>
      </View>
      <BannerSlider
        bannerGroup={banners?.components}
        containerStyle={styles.banners}
        carouselConfigProps={{ itemWidth, sliderWidth: itemWidth }}
      />
      <EtiqueteCardWithTitleAndSubtitle
        title={TR(I18nConstants.TR_LOTE_AHORRO)}
        subtitle={TR(I18nConstants.TR_AL_COMPRAR_LOS_PRODUCTOS_DE_ESTE_LOTE_DE_MANERA_CONJUNTA)}
        image={useLoteDiscountImage()}
        checkText={isPromotionAdded ? TR(I18nConstants.TR_YA_LO_TIENES_APLICADO_EN_TU_CARRITO) : ""}
      />
    </View>
  );
}

/**
 * The image is a number because React Native represents a bundled picture by its numeric asset id.
 * The check row appears only when its text is not empty, which is how the caller switches it off
 * for a bundle that is not applied in the cart.
 */
type CardProps = { title: string; subtitle: string; image: number; checkText: string };

/** Explains a kind of discount, with its badge at the corner. */
function EtiqueteCardWithTitleAndSubtitle({ title, subtitle, image, checkText }: CardProps) {
  // The badge comes last so that it is drawn over the card's other content.
  return (
    <WarningBox style={styles.card}>
      <Text style={styles.cardTitle}>{title}</Text>
      <Text style={styles.cardText}>{subtitle}</Text>
      {!!checkText && <CheckedRowWithButton isAdded text={checkText} style={styles.check} />}
      <Image source={image} style={styles.badge} />
    </WarningBox>
  );
}

/**
 * Several values depend on each other. The content's side padding of 5 and the cell's side margin
 * of 5 give 10 at the edges and 10 between columns. The badge is 53 high and starts 20 above the
 * card, so 33 of it lie inside. It reaches 68 in from the right edge (15 + 53), and the card text
 * stops at 75 (padding 15 + margin 60), which leaves 7 between them. The content's flexGrow lets
 * the empty view fill a list without products.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", marginTop: 15, paddingRight: 15 },
  back: { width: 24, height: 24, marginHorizontal: 15, tintColor: AppColors.ORANGE_F8951D },
  search: { flex: 1 },
  apMode: { marginTop: 15, marginHorizontal: 15 },
  content: { flexGrow: 1, paddingHorizontal: 5 },
  cell: { flex: 1, marginBottom: 10, marginHorizontal: 5 },
  empty: { flex: 1 },
  listHead: { paddingBottom: 15 },
  texts: { gap: 5, padding: 15 },
  banners: { width: "100%", aspectRatio: 4, marginBottom: 15 },
  card: { marginTop: 10, marginHorizontal: 15, padding: 15, backgroundColor: AppColors.ORANGE_FFF7EB },
  cardTitle: { ...textStyles.rowLabel, fontFamily: AppFonts.Nunito_Extra_Bold },
  cardText: { ...textStyles.small, marginTop: 5, marginRight: 60 },
  check: { marginTop: 5 },
  badge: { position: "absolute", top: -20, right: 15, width: 53, height: 53, resizeMode: "contain" },
});
