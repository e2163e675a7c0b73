import { StyleSheet } from "react-native";
import { AddProductsToMyShoppingStateCard } from "#/features/cart/components/AddProductsToMyShoppingStateCard";
import { ApFloatingButton } from "#/features/catalogue/components/ApFloatingButton";
import { NewProductList } from "#/features/catalogue/components/NewProductList";
import type { ProductListController } from "#/features/catalogue/hooks/useProductListController";

/** The products that can be added to a placed order, with that order above them and the button to go on below. */
export const ApModeProductList = ({ listController }: { listController: ProductListController }) => (
  <>
    <AddProductsToMyShoppingStateCard style={styles.card} />
    <NewProductList
      controller={listController}
      onPressProduct={listController.onPressProduct}
      listContentContainer={styles.list}
    />
    <ApFloatingButton />
  </>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginBottom: 10 },
  list: { paddingTop: 5, paddingBottom: 80 },
});
