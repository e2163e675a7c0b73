import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";

type Props = {
  isLoading?: boolean;
  /** The lists could not be loaded. */
  isDownloadError?: boolean;
};

/** Takes the place of the member's shopping lists while there are none to show. */
export const UseDontHaveAnyListComponent = ({ isLoading = false, isDownloadError }: Props) => (
  <ListEmptyComponent
    isLoading={isLoading}
    image={AppImages.IC_COLOR_LIST}
    title={TR(
      isDownloadError
        ? I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_RECUPERAR_LAS_LISTAS_DE_LA_COMPRA
        : I18nConstants.TR_NO_TIENES_NINGUNA_LISTA,
    )}
    body={isDownloadError ? undefined : TR(I18nConstants.TR_PUEDES_CREAR_UNA_LISTA_Y_AGREGARLA_A_TU_CARRITO)}
  />
);
