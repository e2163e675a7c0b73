import { Image, StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { useDefaultSmartList } from "../hooks/useDefaultSmartList";
import { emptyQuickList } from "../services/emptyQuickList";

/** The way to the quick list. Tinted as long as nothing is on it. */
export function SmartListHeader() {
  const list = useDefaultSmartList();
  const hasItems = Boolean(list?.products.length);
  return (
    <BaseCard
      onPress={() => navigate(EScreenConstants.SMART_LIST_DETAILS_SCREEN)}
      accessibilityLabel={TR(I18nConstants.TR_LISTA_RAPIDA)}
      style={[styles.card, !hasItems && styles.emptyCard]}
    >
      <Image source={AppImages.IC_SMARTLIST_LINE} style={styles.icon} />
      <View style={styles.texts}>
        <Text style={textStyles.rowLabel}>{TR(I18nConstants.TR_LISTA_RAPIDA)}</Text>
        <Text style={textStyles.small}>
          {TR(I18nConstants.TR_ANOTA_LOS_PRODUCTOS_QUE_NECESITES_Y_LUEGO_SELECCIONA_LOS_QUE_MAS_TE_GUSTEN)}
        </Text>
      </View>
      {list && hasItems && (
        <OBAppPopupMenu
          triggerOuterWrapper={styles.menu}
          buttons={[
            {
              text: TR(I18nConstants.TR_CONVERTIR_EN_PRODUCTOS),
              onPress: () => navigate(EScreenConstants.SMART_LIST_RESULTS_SCREEN, { list }),
            },
            { text: TR(I18nConstants.TR_VACIAR_LISTA), onPress: () => emptyQuickList(list) },
          ]}
        />
      )}
    </BaseCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 15 },
  emptyCard: { backgroundColor: AppColors.ORANGE_FFEDD7 },
  icon: { width: 30, height: 30, resizeMode: "contain" },
  texts: { flex: 1, gap: 5 },
  menu: { position: "absolute", top: 8, right: 3 },
});
