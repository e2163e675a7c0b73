import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useAppSize } from "#/ui/layout/useAppSize";
import { CardRow } from "#/ui/widgets/CardRow";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { RightButtonHeader } from "#/ui/widgets/RightButtonHeader";
import type { TolProduct } from "../model/TolProduct";
import type { VisualizationListType } from "../model/VisualizationListType";
import { OBProductCard } from "./OBProductCard";
import { ProductListFailure } from "./ProductListMessages";

type Props = {
  title?: string;
  data: TolProduct[];
  onPressProduct: (product: TolProduct, index: number) => void;
  /** Leads to the whole list. */
  onPressSeeMore?: () => void;
  buttonText?: string;
  /** How many products the whole list has. */
  quantity?: number;
  isLoading?: boolean;
  /** Tries again to load the products. Only given after that has failed. */
  onRetry?: () => void;
  visualizationListType?: VisualizationListType;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  listStyle?: StyleProp<ViewStyle>;
};

const WIDEST_CARD = 200;

/** Larger words need wider cards. */
export const useCardWidthScale = () => Math.min(Math.max(useWindowDimensions().fontScale, 1), 1.3);

/** A row of products under its title. */
export function ProductHorizontalList({
  title,
  data,
  onPressProduct,
  onPressSeeMore,
  buttonText,
  quantity,
  isLoading,
  onRetry,
  visualizationListType,
  style,
  headerStyle,
  listStyle,
}: Props) {
  const width = Math.min(useAppSize().width * 0.45, WIDEST_CARD) * useCardWidthScale();
  return (
    <View style={style}>
      <RightButtonHeader
        title={title}
        subTitle={quantity ? TR(I18nConstants.TR_X_PRODUCTOS, quantity) : undefined}
        onPress={onPressSeeMore}
        buttonText={buttonText}
        style={[styles.header, headerStyle]}
      />
      {data.length > 0 ? (
        <CardRow
          data={data}
          keyOf={({ id }, index) => `${id} ${index}`}
          cardWidth={width}
          renderCard={(product, index) => (
            <OBProductCard
              product={product}
              index={index}
              onPress={onPressProduct}
              visualizationListType={visualizationListType}
            />
          )}
          style={[styles.list, listStyle]}
        />
      ) : (
        <View style={[styles.list, listStyle]}>
          {onRetry ? (
            <ProductListFailure onRetry={onRetry} />
          ) : (
            <ListEmptyComponent isLoading={isLoading} title={TR(I18nConstants.TR_NO_HAY_RESULTADOS)} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: 15, paddingHorizontal: 15 },
  list: { minHeight: 310 },
});
