import { StyleSheet } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { SimpleListHeaderTemplate } from "#/ui/widgets/SimpleListHeaderTemplate";
import { ApModeProductList } from "../../components/ApModeProductList";
import { useMyShoppingAppProductsStoreController } from "./useMyShoppingAppProductsStoreController";

/** The store's products, to add to a placed order. The adding ends when this screen closes. */
export function MyShoppingAppProductsStoreScreen() {
  const { listController, onGoBack, onOpenSearchScreen } = useMyShoppingAppProductsStoreController();
  return (
    <SimpleListHeaderTemplate
      headerSection={<MyShoppingAppProductsStoreHeader onGoBack={onGoBack} onOpenSearchScreen={onOpenSearchScreen} />}
    >
      <ApModeProductList listController={listController} />
    </SimpleListHeaderTemplate>
  );
}

type HeaderProps = { onGoBack: () => void; onOpenSearchScreen: () => void };

const MyShoppingAppProductsStoreHeader = ({ onGoBack, onOpenSearchScreen }: HeaderProps) => (
  <OBToolbar
    title={TR(I18nConstants.TR_ANYADIR_PRODUCTO_A_PEDIDO)}
    imgLeftSource={AppImages.IC_CLOSE}
    imgLeftOnPress={onGoBack}
    imgRightEnabled
    imgRightOnPress={onOpenSearchScreen}
    style={styles.toolbar}
  />
);

const styles = StyleSheet.create({ toolbar: { backgroundColor: AppColors.WHITE_FAFAFA } });
