/*
 * Draws a titled row of small coupon cards and passes a pressed card's coupon back to the parent.
 * What stands under the title depends on the data and on the first frame: without coupons the
 * empty component, with coupons first a blank view and then the real row. The parent owns the list
 * and the loading flag; no state is kept here.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { VisualizationListType } from "#/features/catalogue/model/VisualizationListType";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useAfterFirstFrame } from "#/ui/layout/useAfterFirstFrame";
import { CardRow } from "#/ui/widgets/CardRow";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { RightButtonHeader } from "#/ui/widgets/RightButtonHeader";
import type { CouponEntity } from "../model/CouponEntity";
import { CouponSmallCard, smallCardHeight, useSmallCardWidth } from "./CouponSmallCard";

type Props = {
  title: string;
  /**
   * The couponCode is the key of a card in the row, so it has to differ between the entries.
   */
  data: CouponEntity[];
  isLoading?: boolean;
  onPressSeeMore?: () => void;
  onPressItem: (coupon: CouponEntity) => void;
  visualizationListType?: VisualizationListType;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  listStyle?: StyleProp<ViewStyle>;
};

/** A row of coupons. Until the first ones have come it takes no touches. */
export function CouponHorizontalList(props: Props) {
  const { title, data, isLoading, onPressSeeMore, onPressItem, visualizationListType } = props;
  // Cards set their own width with this same hook, so the width told to CardRow agrees with
  // theirs.
  const cardWidth = useSmallCardWidth();
  const isPastFirstFrame = useAfterFirstFrame();
  return (
    <View style={[isLoading && !data.length && styles.untouchable, props.style]}>
      <RightButtonHeader title={title} onPress={onPressSeeMore} style={[styles.header, props.headerStyle]} />
      {data.length > 0 && !isPastFirstFrame && <View style={[styles.row, props.listStyle]} />}
      {data.length > 0 && isPastFirstFrame && (
        <CardRow
          data={data}
          keyOf={({ couponCode }) => couponCode}
          cardWidth={cardWidth}
          renderCard={(coupon, index) => (
            <CouponSmallCard
              coupon={coupon}
              index={index}
              onPress={onPressItem}
              visualizationListType={visualizationListType}
            />
          )}
          style={[styles.row, props.listStyle]}
        />
      )}
      {data.length === 0 && <ListEmptyComponent isLoading={isLoading} title={TR(I18nConstants.TR_NO_HAY_RESULTADOS)} />}
    </View>
  );
}

/**
 * The blank view and the real row share the row style, at least 252 + 10 = 262 high, which keeps
 * what is below from jumping when the cards come in.
 */
const styles = StyleSheet.create({
  untouchable: { pointerEvents: "none" },
  header: { marginBottom: 16, paddingHorizontal: 15 },
  row: { minHeight: smallCardHeight + 10 },
});
