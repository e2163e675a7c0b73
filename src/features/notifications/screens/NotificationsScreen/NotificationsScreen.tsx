import { FlatList, StyleSheet, Text, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { NotificationListItem } from "../../components/NotificationListItem";
import { useNotificationsScreenController } from "./useNotificationsScreenController";

export function NotificationsScreen({ navigation }: ScreenProps<"NotificationsScreen">) {
  const { notifications, isLoading, isRefreshing, refresh, press, remove, hasUnread, markAllAsRead, removeAll } =
    useNotificationsScreenController(navigation);
  const { bottom } = useSafeAreaInsets();
  const menu = [
    hasUnread && { text: TR(I18nConstants.TR_MARCAR_COMO_LEIDO), onPress: markAllAsRead },
    { text: TR(I18nConstants.TR_BORRAR_TODO), onPress: removeAll },
  ];
  return (
    <GestureHandlerRootView style={styles.screen}>
      <OBToolbar
        title={TR(I18nConstants.TR_NOTIFICACIONES)}
        rightCustomComponent={() => <OBAppPopupMenu buttons={menu} />}
      />
      {isLoading ? (
        <View style={styles.screen}>
          <LoadingView />
        </View>
      ) : (
        <FlatList
          data={notifications}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <NotificationListItem notification={item} onPress={press} onDelete={remove} />}
          refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, refresh)}
          ListEmptyComponent={<Text style={styles.empty}>{TR(I18nConstants.TR_NOTIFICACIONES_VACIO)}</Text>}
          contentContainerStyle={[styles.list, { paddingBottom: 15 + bottom }]}
        />
      )}
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  list: { flexGrow: 1, paddingTop: 5 },
  empty: { ...textStyles.sectionTitle, color: AppColors.TEXT_9997A2, textAlign: "center", margin: "auto", padding: 15 },
});
