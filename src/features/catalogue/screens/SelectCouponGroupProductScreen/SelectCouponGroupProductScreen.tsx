import type { ScreenProps } from "#/core/navigation/RootParamList";
import { Screen, useScreenEnd } from "#/ui/layout/Screen";
import { AppImages } from "#/ui/theme/AppImages";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { NewProductList } from "../../components/NewProductList";
import { ProductCountHeader } from "../../components/ProductCountHeader";
import { useProductList } from "../../hooks/useProductListController";
import type { ProductListFilters } from "../../model/ProductListFilters";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SelectCouponGroupProductScreen: { title?: string; filters: ProductListFilters };
  }
}

type Props = ScreenProps<"SelectCouponGroupProductScreen">;

/** The products that a savings coupon is for. */
export function SelectCouponGroupProductScreen(props: Props) {
  const { controller } = useSelectCouponGroupProductScreenController(props);
  return (
    <Screen toolbar={<OBToolbar title={props.route.params.title ?? ""} imgLeftSource={AppImages.IC_CLOSE} />}>
      <NewProductList
        controller={controller}
        onPressProduct={controller.onPressProduct}
        ListHeaderComponent={<ProductCountHeader count={controller.totalCount} />}
        listContentContainer={{ paddingBottom: useScreenEnd() }}
      />
    </Screen>
  );
}

export const useSelectCouponGroupProductScreenController = ({ route: { params } }: Props) => ({
  controller: useProductList(params.filters),
});
