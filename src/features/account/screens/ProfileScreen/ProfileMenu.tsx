import { StyleSheet, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { ListRowCard } from "#/ui/widgets/ListRowCard";

const { PERFIL } = AnalyticsEvents;

const ENTRIES = [
  {
    icon: AppImages.IC_PROFILE_MY_DATA,
    label: I18nConstants.TR_MIS_DATOS_PERSONALES,
    event: PERFIL.MIS_DATOS_PERSONALES_BOTON,
    route: EScreenConstants.MY_PERSONAL_DATA_SCREEN,
  },
  {
    icon: AppImages.IC_PROFILE_ADDRESSES,
    label: I18nConstants.TR_MIS_DIRECCIONES_DE_ENTREGA,
    event: PERFIL.MIS_DIRECCIONES_DE_ENTREGA_BOTON,
    route: EScreenConstants.MY_DIRECTIONS_LIST_SCREEN,
  },
  {
    icon: AppImages.IC_PROFILE_PURCHASES,
    label: I18nConstants.TR_MIS_COMPRAS_ONLINE,
    event: PERFIL.MIS_COMPRAS_ONLINE_BOTON,
    route: EScreenConstants.MY_SHOPPING_LIST_SCREEN,
  },
  {
    icon: AppImages.IC_PROFILE_TICKETS,
    label: I18nConstants.TR_MIS_TICKETS,
    event: PERFIL.MIS_TICKETS_BOTON,
    route: EScreenConstants.TICKETS_SCREEN,
  },
  {
    icon: AppImages.IC_PROFILE_SHOP_FINDER,
    label: I18nConstants.TR_LOCALIZADOR_DE_TIENDAS,
    event: PERFIL.LOCALIZADOR_DE_TIENDAS_BOTON,
    route: EScreenConstants.STORES_FINDER_SCREEN,
  },
  {
    icon: AppImages.IC_PROFILE_SETTINGS,
    label: I18nConstants.TR_MIS_PREFERENCIAS,
    event: PERFIL.MIS_PREFERENCIAS_BOTON,
    route: EScreenConstants.SETTINGS_SCREEN,
  },
  {
    icon: AppImages.IC_PROFILE_BANC_CARD,
    label: I18nConstants.TR_MIS_TARJETAS_GUARDADAS,
    event: PERFIL.MIS_TARJETAS_GUARDADAS_BOTON,
    route: EScreenConstants.USER_STORED_CREDIT_CARDS_LIST_SCREEN,
  },
  {
    icon: AppImages.IC_PROFILE_ATENCION,
    label: I18nConstants.TR_ATENCION_AL_CLIENTE,
    event: PERFIL.ATENCION_AL_CLIENTE_BOTON,
    route: EScreenConstants.CUSTOMER_SUPPORT_SCREEN,
  },
];

export function ProfileMenu() {
  return (
    <View style={styles.menu}>
      {ENTRIES.map(({ icon, label, event, route }) => (
        <ListRowCard
          key={route}
          icon={icon}
          label={TR(label)}
          onPress={() => {
            event.eventTrack();
            navigate(route, {});
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ menu: { gap: 10 } });
