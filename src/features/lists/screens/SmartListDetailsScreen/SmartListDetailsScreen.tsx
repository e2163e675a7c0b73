import { StyleSheet, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { Screen } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { useDefaultSmartList } from "../../hooks/useDefaultSmartList";
import type { SmartList } from "../../model/SmartList";
import { emptyQuickList } from "../../services/emptyQuickList";
import { TOLSmartListServices } from "../../services/TOLSmartListServices";
import { AddSmartItemRow } from "./AddSmartItemRow";
import { SmartItemRow } from "./SmartItemRow";

/** The quick list: words that the member writes down, to turn them into products later. */
export function SmartListDetailsScreen() {
  const list = useDefaultSmartList();
  const { isLoading, isRefreshing, reload } = useLoad(
    TOLSmartListServices.getInstance().getDefaultList,
    "",
    DialogUtils.showGeneralConnectionErrorModal,
    list !== undefined,
  );
  return (
    <Screen
      toolbar={
        <OBToolbar
          title={TR(I18nConstants.TR_LISTA_RAPIDA)}
          rightCustomComponent={() => (
            <OBAppPopupMenu
              buttons={[{ text: TR(I18nConstants.TR_BORRAR_TODO), onPress: () => list && emptyQuickList(list) }]}
              triggerWrapper={styles.dots}
            />
          )}
        />
      }
      scrolls
      keepsKeyboard
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, reload)}
      style={styles.content}
    >
      <SmartListDetailsList list={list} isLoading={isLoading} />
      {list?.products.length !== 0 && (
        <OBButton
          text={TR(I18nConstants.TR_CONVERTIR_EN_PRODUCTOS)}
          onPress={() => list && navigate(EScreenConstants.SMART_LIST_RESULTS_SCREEN, { list })}
          style={styles.convert}
        />
      )}
    </Screen>
  );
}

function SmartListDetailsList({ list, isLoading }: { list?: SmartList; isLoading: boolean }) {
  return (
    <>
      <AddSmartItemRow listId={list?.id} />
      {list?.products.length ? (
        list.products.map((item) => <SmartItemRow key={item.id} list={list} item={item} />)
      ) : (
        <View style={styles.empty}>
          <ListEmptyComponent
            isLoading={isLoading}
            title={TR(I18nConstants.TR_TODAVIA_NO_TIENES_NINGUN_ARTICULO)}
            body={TR(I18nConstants.TR_INTRODUCE_NOMBRES_DE_ARTICULOS_PARA_ANYADIRLOS_EN_LA_LISTA_RAPIDA)}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  dots: { alignItems: "flex-end" },
  content: { paddingTop: 10 },
  empty: { flexGrow: 1, minHeight: 250 },
  convert: { marginTop: 30 },
});
