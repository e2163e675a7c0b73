import { useIsFocused } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useChangeCount } from "#/ui/layout/useChangeCount";
import { AppColors } from "#/ui/theme/AppColors";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { SwipePager } from "#/ui/widgets/SwipePager";
import { ProductDetailScreen } from "./ProductDetailScreen";
import { ProductDetailsTabHeader } from "./ProductDetailsTabHeader";
import {
  type ProductDetailsTabStackParams,
  useProductDetailsTabStackController,
} from "./useProductDetailsTabStackController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ProductDetailsTabStack: ProductDetailsTabStackParams;
  }
}

const PAGES_AHEAD = 3;

/** The products of a list, a page for each, beginning with the one that was pressed. */
export function ProductDetailsTabStack({ route: { params } }: ScreenProps<"ProductDetailsTabStack">) {
  // Opening another product while this screen is open gives it new parameters: the pages begin again.
  return <ProductPages key={useChangeCount(params)} {...params} />;
}

function ProductPages(params: ProductDetailsTabStackParams) {
  const { pager, index, pageCount, isAlone, show, pageAt, keepLoaded, offer, tolProduct } =
    useProductDetailsTabStackController(params);
  const isFocused = useIsFocused();
  return (
    <View style={styles.screen}>
      <ProductDetailsTabHeader offer={offer} tolProduct={tolProduct} />
      <SwipePager
        ref={pager}
        count={pageCount}
        index={index}
        onChange={show}
        ahead={PAGES_AHEAD}
        renderPage={(position, isOnScreen) => {
          const page = pageAt(position);
          if (!page) return <LoadingView translucent={false} />;
          return (
            <ProductDetailScreen
              {...page}
              isShown={isOnScreen && isFocused}
              isAlone={isAlone}
              onProduct={(product) => keepLoaded(position, product)}
            />
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF } });
