import { FlatList, StyleSheet, Text } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { bodyColumn, Screen, useScreenEnd } from "#/ui/layout/Screen";
import { textStyles } from "#/ui/theme/textStyles";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TextButton } from "#/ui/widgets/TextButton";
import { AddressCard } from "../../components/AddressCard";
import { BookingStatusWarning } from "../../components/BookingStatusWarning";
import { useMyDirectionsListScreenController } from "./useMyDirectionsListScreenController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    MyDirectionsListScreen: undefined;
  }
}

/** The member's delivery addresses. The one chosen here decides what the whole store offers. */
export function MyDirectionsListScreen({ navigation }: ScreenProps<"MyDirectionsListScreen">) {
  const controller = useMyDirectionsListScreenController(navigation);
  const paddingBottom = useScreenEnd();
  const addText = `+ ${TR(I18nConstants.TR_ANYADIR_NUEVA_DIRECCION)}`;
  return (
    <Screen
      toolbar={<OBToolbar title={TR(I18nConstants.TR_MIS_DIRECCIONES_DE_ENTREGA)} />}
      isLoading={controller.isLoading}
      isBusy={controller.isBusy}
    >
      <FlatList
        // One flat list: a chosen address moves to the other section, and has to stay the same element, as the
        // keyboard's focus is on it.
        data={controller.sections.flatMap(({ title, data }) => [title, ...data])}
        keyExtractor={(row) => (typeof row === "string" ? row : String(row.id))}
        refreshControl={OBRefreshControlForList.getRefreshControl(controller.isRefreshing, controller.reloading)}
        contentContainerStyle={[styles.list, { paddingBottom }]}
        ListHeaderComponent={
          <BookingStatusWarning
            title={TR(I18nConstants.TR_TU_FRANJA_DE_ENTREGA_SE_CANCELARA_SI_CONTINUAS_CON_EL_CAMBIO)}
            style={styles.warning}
          />
        }
        ListHeaderComponentStyle={styles.head}
        renderItem={({ item: row }) =>
          typeof row === "string" ? (
            <Text accessibilityRole="header" style={styles.title}>
              {row}
            </Text>
          ) : (
            <AddressCard
              item={row}
              title={CommonUtils.formatCompleteAddress(row)}
              subtitle={`${row.zipCode} ${row.city} (${row.region})`}
              isSelected={controller.isSelected(row)}
              renderMenu
              onPress={controller.isSelected(row) ? undefined : controller.selectAddress}
              onRemove={controller.onRemove}
            />
          )
        }
        ListEmptyComponent={
          <ListEmptyComponent title={TR(I18nConstants.TR_DIRECCIONES_DE_ENTREGA_VACIA)} style={styles.empty} />
        }
        ListFooterComponent={
          <TextButton onPress={() => navigate(EScreenConstants.ADD_ADDRESS_SCREEN, {})} style={styles.add}>
            {addText}
          </TextButton>
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, ...bodyColumn, paddingHorizontal: 15, gap: 10 },
  // Mostly it is empty, and then takes no gap.
  head: { marginBottom: -10 },
  warning: { marginVertical: 10 },
  title: { ...textStyles.toolbarTitle, marginTop: 15, marginBottom: 5 },
  empty: { flexGrow: 0, marginTop: "45%" },
  add: { alignSelf: "center", marginTop: 10 },
});
