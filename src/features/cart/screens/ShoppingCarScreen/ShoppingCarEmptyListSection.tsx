import { useState } from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useIsUserLogged } from "#/core/state/isUserLogged";
import { useSelectedAddress } from "#/features/delivery/hooks/useDeliveryAddress";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";
import { Touchable } from "#/ui/widgets/Touchable";
import { useHaveShoppingCarError, useSelectedProducts } from "../../hooks/cartSelectors";
import { refreshShoppingCart } from "../../services/storedCart";

/** What the cart shows without products: the way to the delivery schedules, and after a failed load a retry. */
export function ShoppingCarEmptyListSection({ isCartComing }: { isCartComing: boolean }) {
  const hasLoadFailed = useHaveShoppingCarError();
  const address = useSelectedAddress();
  const isUnknown = !useSelectedProducts();
  const isMember = useIsUserLogged();
  if (isUnknown && isCartComing && !hasLoadFailed) return <ListEmptyComponent isLoading />;

  // When the app starts without a connection, the login to the store fails before it asks for the cart.
  const hasError = hasLoadFailed || (isUnknown && isMember);

  function showSchedules() {
    if (address) navigate(EScreenConstants.DELIVERY_SCHEDULES_SCREEN, { onlyShowSchedules: true });
    else DialogUtils.showDialog(TR(I18nConstants.TR_SELECCIONE_UNA_DIRECCION_DE_ENTREGA));
  }

  return (
    <View style={styles.section}>
      <Image source={AppImages.IC_SHOPPING_CAR} style={styles.picture} />
      {hasError ? <RecoverCart onShowSchedules={showSchedules} /> : <EmptyCart onShowSchedules={showSchedules} />}
    </View>
  );
}

type Props = { onShowSchedules: () => void };

function EmptyCart({ onShowSchedules }: Props) {
  return (
    <Touchable onPress={onShowSchedules} style={styles.hint}>
      <Text style={styles.hintText}>
        {TR(I18nConstants.TR_CARRITO_VACIO_PUEDES)}
        {"\n"}
        <Text style={styles.link}>{TR(I18nConstants.TR_CONSULTAR_LOS_HORARIOS_DE_ENTREGA)}</Text>
        {"\n"}
        {TR(I18nConstants.TR_ANTES_DE_ANYADIR_PRODUCTO_AL_CARRITO)}
      </Text>
    </Touchable>
  );
}

function RecoverCart({ onShowSchedules }: Props) {
  const [isLoading, setIsLoading] = useState(false);

  async function recover() {
    setIsLoading(true);
    await refreshShoppingCart().catch(DialogUtils.showGeneralConnectionErrorModal);
    setIsLoading(false);
  }

  return (
    <View style={styles.error}>
      <Text style={styles.title}>{TR(I18nConstants.TR_ERROR_AL_CARGAR_EL_CARRITO)}</Text>
      <Text style={styles.text}>{TR(I18nConstants.TR_ERROR_REFRESCA_PARA_INTENTAR_RECUPERAR_EL_CARRITO)}</Text>
      <OBButton text={TR(I18nConstants.TR_RECUPERAR_CARRITO)} onPress={recover} isLoading={isLoading} />
      <TextButton onPress={onShowSchedules} style={styles.schedules}>
        {TR(I18nConstants.TR_VER_HORARIOS_DE_ENTREGA)}
      </TextButton>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { flex: 1, alignItems: "center", justifyContent: "center", paddingVertical: 20 },
  picture: { width: 100, height: 100, resizeMode: "contain" },
  hint: { width: "60%", marginTop: 15 },
  hintText: { ...textStyles.small, textAlign: "center" },
  link: { fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_F8951D },
  error: { alignSelf: "stretch", paddingHorizontal: 30 },
  title: { ...textStyles.sectionTitle, marginTop: 15, textAlign: "center", color: AppColors.TEXT_9997A2 },
  text: { ...textStyles.body, marginTop: 15, marginBottom: 30, textAlign: "center", color: AppColors.TEXT_565466 },
  schedules: { alignSelf: "center", marginTop: 25 },
});
