import { StyleSheet } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useProductList } from "#/features/catalogue/hooks/useProductListController";
import type { ProductListFilters } from "#/features/catalogue/model/ProductListFilters";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";
import { ApModeProductList } from "../../components/ApModeProductList";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ApModeSearchProductsResults: { initialFilters?: ProductListFilters } | undefined;
  }
}

/** Some of the store's products, for a placed order. */
export function ApModeSearchProductsResultsScreen({ route }: ScreenProps<"ApModeSearchProductsResults">) {
  const listController = useApModeSearchProductsResultsController(route.params?.initialFilters);
  return (
    <SimpleListHeaderTemplate
      headerSection={<OBToolbar title={TR(I18nConstants.TR_ANYADIR_PRODUCTO_A_PEDIDO)} style={styles.toolbar} />}
    >
      <ApModeProductList listController={listController} />
    </SimpleListHeaderTemplate>
  );
}

const useApModeSearchProductsResultsController = (filters: ProductListFilters = {}) => useProductList(filters);

const styles = StyleSheet.create({ toolbar: { backgroundColor: AppColors.WHITE_FAFAFA } });
