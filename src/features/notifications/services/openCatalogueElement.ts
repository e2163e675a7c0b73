import type { Id } from "#/core/model/Id";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { whileLoading } from "#/core/state/whileLoading";
import { ProductOrigin } from "#/features/catalogue/model/ProductOrigin";
import { CategoriesService } from "#/features/catalogue/services/CategoriesService";
import { TOLProductsService } from "#/features/catalogue/services/TOLProductsService";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

/** Parameters of the list of products in a category or group. */
const listOf = (title: string, id: Id) => ({ title, initialFilters: { category: String(id) } });

export const openProduct = (code: Id) =>
  whileLoading(async () => {
    try {
      const product = await TOLProductsService.getInstance().getTolProductByCode(String(code));
      navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, { product, origin: ProductOrigin.TIENDA });
    } catch (error) {
      DialogUtils.showGeneralConnectionErrorModal(error);
    }
  });

export const openCategory = (wanted: Id, showLoading?: boolean) =>
  whileLoading(async () => {
    try {
      const { title, id } = await CategoriesService.getCategory(wanted);
      navigate(EScreenConstants.CATEGORY_SEARCH_RESULT_LIST_SCREEN, listOf(title, id));
    } catch (error) {
      DialogUtils.showGeneralConnectionErrorModal(error);
    }
  }, showLoading);

/** `open` gets the parameters of the result list. */
export const openGroup = (wanted: Id, open: (list: ReturnType<typeof listOf>) => void) =>
  whileLoading(async () => {
    try {
      const { nombre, id } = await CategoriesService.getMoment(wanted);
      open(listOf(nombre, id));
    } catch {
      DialogUtils.showErrorDialog(TR(I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_RECUPERAR_LA_CATEGORIA));
    }
  });
