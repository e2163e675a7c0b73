import { ActivityIndicator, StyleSheet, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { TextButton } from "#/ui/widgets/TextButton";

/** Keeps its height while nothing loads, so that the list does not jump. A spinner at rest costs no frames. */
export function LoadingMoreListFooter({ isLoading }: { isLoading: boolean }) {
  return (
    <View style={styles.footer}>
      <ActivityIndicator size="small" color={AppColors.ORANGE_EE7128} animating={isLoading} />
    </View>
  );
}

/** Takes the place of products that could not be loaded. */
export function ProductListFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.failure}>
      <ListEmptyComponent hasFailed image={AppImages.IC_WARNING_TRIANGLE} style={styles.message} />
      <TextButton onPress={onRetry} textStyle={textStyles.smallTextButton}>
        {TR(I18nConstants.TR_REINTENTAR)}
      </TextButton>
    </View>
  );
}

/** Nothing fits the search. */
const NoProductsFound = () => (
  <ListEmptyComponent
    title={TR(I18nConstants.TR_NO_HAY_RESULTADOS)}
    body={TR(I18nConstants.TR_NO_SE_HAN_ENCONTRADO_RESULTADOS_PARA_ESTA_BUSQUEDA_PRUEBA)}
    bodyStyle={styles.hint}
  />
);

/** The list of what the member buys most is empty until their first order. */
const NothingBoughtYet = () => (
  <ListEmptyComponent
    title={TR(I18nConstants.TR_AUN_NO_HAS_HECHO_NINGUNA_COMPRA)}
    body={TR(I18nConstants.TR_EMPIEZA_A_ANYADIR_PRODUCTOS_A_TU_CARRITO_DESDE_LA_SECCION_DE_LA_TIENDA)}
    bodyStyle={styles.hint}
  />
);

type EmptyProps = { isLoading: boolean; hasFailed: boolean; ofPurchases?: boolean; onRetry: () => void };

/** What a grid shows in place of its products. */
export function EmptyProductList({ isLoading, hasFailed, ofPurchases, onRetry }: EmptyProps) {
  if (isLoading) return <ListEmptyComponent isLoading />;
  if (hasFailed) return <ProductListFailure onRetry={onRetry} />;
  return ofPurchases ? <NothingBoughtYet /> : <NoProductsFound />;
}

const styles = StyleSheet.create({
  footer: { width: "100%", alignItems: "center", padding: 15 },
  failure: { flex: 1, alignItems: "center", justifyContent: "center", gap: 15 },
  message: { flexGrow: 0 },
  hint: { fontFamily: AppFonts.Nunito_Regular },
});
