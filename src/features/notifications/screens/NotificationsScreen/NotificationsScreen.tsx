import { FlatList, StyleSheet, Text } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { bodyColumn, Screen, useScreenEnd } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { NotificationListItem } from "../../components/NotificationListItem";
import { useNotificationsScreenController } from "./useNotificationsScreenController";

export function NotificationsScreen({ navigation }: ScreenProps<"NotificationsScreen">) {
  const {
    notifications,
    isLoading,
    isRefreshing,
    hasFailed,
    refresh,
    press,
    remove,
    hasUnread,
    markAllAsRead,
    removeAll,
  } = useNotificationsScreenController(navigation);
  const end = useScreenEnd();
  const menu = [
    hasUnread && { text: TR(I18nConstants.TR_MARCAR_COMO_LEIDO), onPress: markAllAsRead },
    { text: TR(I18nConstants.TR_BORRAR_TODO), onPress: removeAll },
  ];
  return (
    <GestureHandlerRootView style={styles.screen}>
      <Screen
        toolbar={
          <OBToolbar
            title={TR(I18nConstants.TR_NOTIFICACIONES)}
            rightCustomComponent={() => <OBAppPopupMenu buttons={menu} />}
          />
        }
        isLoading={isLoading}
      >
        <FlatList
          data={notifications}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <NotificationListItem notification={item} onPress={press} onDelete={remove} />}
          refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, refresh)}
          ListEmptyComponent={
            <Text style={styles.empty}>
              {TR(hasFailed ? I18nConstants.TR_ERROR_AL_CARGAR : I18nConstants.TR_NOTIFICACIONES_VACIO)}
            </Text>
          }
          contentContainerStyle={[styles.list, { paddingBottom: end }]}
        />
      </Screen>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { flexGrow: 1, ...bodyColumn, paddingTop: 5 },
  empty: { ...textStyles.sectionTitle, color: AppColors.TEXT_9997A2, textAlign: "center", margin: "auto", padding: 15 },
});
