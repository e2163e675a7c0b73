import { FlashList, type FlashListProps } from "@shopify/flash-list";
import { useEffect, useRef } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import type { BannerEntity } from "#/features/banners/model/BannerContentEntity";
import { BannersService } from "#/features/banners/services/BannersService";
import { OBImage } from "#/ui/widgets/OBImage";
import { Touchable } from "#/ui/widgets/Touchable";
import { type ProductListBannerItem, useBannerListController } from "../hooks/useBannerListController";
import type { ProductListFilters } from "../model/ProductListFilters";
import type { TolProduct } from "../model/TolProduct";
import type { VisualizationListType } from "../model/VisualizationListType";
import { OBProductCard } from "./OBProductCard";

type CellProps = {
  /** Gets the product and the cell's place, which counts the banners before it. */
  onPressProductCard?: (product: TolProduct, index: number) => void;
  itemRenderContainerStyle?: StyleProp<ViewStyle>;
  visualizationListType?: VisualizationListType;
};

type Props = CellProps & {
  productList: TolProduct[];
  /** What the list shows, which its banners belong to. */
  filterCodes?: ProductListFilters;
  keyExtractor?: (product: TolProduct) => string;
} & Omit<FlashListProps<Row>, "data" | "renderItem" | "keyExtractor">;

/** A pause between two scrolls. */
const PAUSE_MS = 300;

/** A list reports its end only once. If the next page did not come, each later scroll at the end asks for it again. */
function useScrollAtEnd(onEndReached?: (() => void) | null, threshold = 0.5) {
  const lastScroll = useRef(0);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isNewScroll = Date.now() - lastScroll.current > PAUSE_MS;
    lastScroll.current = Date.now();
    // Sizes cost the browser time: they are read once a scroll.
    if (!isNewScroll) return;
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const rest = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (rest <= threshold * layoutMeasurement.height) onEndReached?.();
  };
}

/**
 * The list in the grids that load products page by page, with the chain's banners between the products. Its entries are
 * whole rows: that is half the work for the list, and gives the cells of a row the same height.
 */
export function BannerList({
  productList,
  filterCodes,
  keyExtractor,
  onPressProductCard,
  itemRenderContainerStyle,
  visualizationListType,
  numColumns = 1,
  ...list
}: Props) {
  const { productListBanner } = useBannerListController({ productList, filterCodes, keyExtractor });
  const onScroll = useScrollAtEnd(list.onEndReached, list.onEndReachedThreshold ?? undefined);
  return (
    <FlashList
      onScroll={onScroll}
      // Sorted or filtered anew, the list would begin at the product that stood first before.
      maintainVisibleContentPosition={{ disabled: true }}
      {...list}
      data={toRows(productListBanner, numColumns)}
      keyExtractor={({ cells }) => cells[0].key}
      renderItem={({ item: { cells, start } }) => (
        <View style={styles.row}>
          {cells.map((item, place) => (
            <BannerListItemRender
              // A row is handed on to other products as the list moves: the places stay.
              // biome-ignore lint/suspicious/noArrayIndexKey: see above
              key={place}
              data={{ item, index: start + place }}
              onPressProductCard={onPressProductCard}
              itemRenderContainerStyle={itemRenderContainerStyle}
              visualizationListType={visualizationListType}
            />
          ))}
          {Array.from({ length: numColumns - cells.length }, (_, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
            <View key={`free ${place}`} style={[styles.cell, itemRenderContainerStyle]} />
          ))}
        </View>
      )}
    />
  );
}

/** `start` is the place of a row's first cell in the whole list. */
type Row = { cells: ProductListBannerItem[]; start: number };

const toRows = (cells: ProductListBannerItem[], columns: number): Row[] =>
  Array.from({ length: Math.ceil(cells.length / columns) }, (_, row) => ({
    cells: cells.slice(row * columns, (row + 1) * columns),
    start: row * columns,
  }));

export function BannerListItemRender({
  data: { item, index },
  onPressProductCard,
  itemRenderContainerStyle,
  visualizationListType,
}: CellProps & { data: { item: ProductListBannerItem; index: number } }) {
  const { productItem, bannerItem } = item;
  return (
    <View style={[styles.cell, itemRenderContainerStyle]}>
      {productItem ? (
        <OBProductCard
          product={productItem}
          index={index}
          onPress={onPressProductCard}
          visualizationListType={visualizationListType}
        />
      ) : (
        <BannerGridProduct banner={bannerItem.banner} />
      )}
    </View>
  );
}

/** A banner in the place of a product card. */
export function BannerGridProduct({ banner }: { banner: BannerEntity }) {
  useEffect(() => AnalyticsUtils.logViewPromotion(banner.analytics), [banner]);
  const { fontScale } = useWindowDimensions();
  const { src } = banner.image;
  return (
    <Touchable
      activeOpacity={0.7}
      onPress={() => BannersService.openBanner(banner)}
      accessibilityLabel={banner.title.text}
      style={styles.banner}
    >
      <OBImage
        key={src}
        source={{ uri: src }}
        resizeMode="cover"
        style={[styles.picture, fontScale > 1 && styles.whole]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  cell: { flex: 1 },
  // As high as a card where no product stands beside it.
  banner: { flex: 1, minHeight: 282, borderRadius: 12, overflow: "hidden" },
  // In a wide cell the picture's lower end is cut off, as its words are at the top.
  picture: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    minHeight: "100%",
    aspectRatio: 175 / 282,
    borderRadius: 12,
  },
  // Cards with large text are higher. Stretched to their height, the picture would lose its sides.
  whole: { minHeight: 0 },
});
