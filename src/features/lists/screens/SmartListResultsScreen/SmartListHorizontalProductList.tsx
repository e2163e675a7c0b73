import { useState } from "react";
import { FlatList, StyleSheet, Text, View } from "react-native";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { OBProductCard } from "#/features/catalogue/components/OBProductCard";
import { useCardWidthScale } from "#/features/catalogue/components/ProductHorizontalList";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { VisualizationListTypeSmartSearch } from "#/features/catalogue/model/VisualizationListType";
import { openProductList, openProductOfList } from "#/features/catalogue/services/openCatalogue";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { showWhatHasFocus } from "#/ui/layout/keyFocus";
import { useAppSize } from "#/ui/layout/useAppSize";
import { useLines } from "#/ui/layout/useLines";
import { useLoad } from "#/ui/layout/useLoad";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";
import type { SmartListItem } from "../../model/SmartList";
import { TOLSmartListServices } from "../../services/TOLSmartListServices";

const { getItemConvertedList } = TOLSmartListServices.getInstance();

/** The products that a search finds for an entry of the quick list. */
export function SmartListHorizontalProductList({ smartListProduct }: { smartListProduct: SmartListItem }) {
  const { name } = smartListProduct;
  const [listType] = useState(() => new VisualizationListTypeSmartSearch());
  const { answer, failure, isLoading, isRefreshing, reload } = useLoad(() =>
    getItemConvertedList(name, 0, RemoteConfig.getDefaultSmartListLimit()),
  );
  const cardWidth = useAppSize().width * 0.4 * useCardWidthScale();
  const { products = [], hasMore = false } = answer ?? {};

  const openProduct = (product: TolProduct) =>
    openProductOfList(product, products, {
      visualizationListType: listType,
      hasMore,
      async updateFunc(held = products) {
        const next = await getItemConvertedList(name, held.length);
        return { results: [...held, ...(next.products ?? [])], hasMore: !!next.hasMore };
      },
    });

  function renderBody() {
    if (isLoading || isRefreshing) return <LoadingView />;
    if (products.length > 0) {
      return (
        <FlatList
          horizontal
          nestedScrollEnabled
          data={products}
          keyExtractor={({ id }, index) => `${id} ${index}`}
          renderItem={({ item, index }) => (
            <View style={{ width: cardWidth }}>
              <OBProductCard product={item} index={index} onPress={openProduct} visualizationListType={listType} />
            </View>
          )}
          initialNumToRender={3}
          onFocus={showWhatHasFocus}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.cards}
        />
      );
    }
    return (
      <View style={styles.message}>
        <Text style={textStyles.small}>
          {TR(
            failure
              ? I18nConstants.TR_ERROR_NO_SE_HAN_PODIDO_RECUPERAR_LA_INFO_DE_LOS_PRODUCTOS
              : I18nConstants.TR_NO_SE_HAN_ENCONTRADO_RESULTADOS,
          )}
        </Text>
        {!!failure && <OBButton text={TR(I18nConstants.TR_REINTENTAR)} onPress={reload} style={styles.retry} />}
      </View>
    );
  }

  const isMessage = !isLoading && !isRefreshing && !products.length;
  return (
    <View style={styles.section}>
      <SmartListSectionHeader trailingItem={smartListProduct} hasMore={hasMore} />
      <View style={!isMessage && styles.row}>{renderBody()}</View>
    </View>
  );
}

function SmartListSectionHeader({ trailingItem, hasMore }: { trailingItem?: SmartListItem; hasMore: boolean }) {
  const lines = useLines(1);
  if (!trailingItem) return null;
  const { name } = trailingItem;
  return (
    <View style={styles.header}>
      <Text accessibilityRole="header" style={[textStyles.sectionTitle, styles.name]} numberOfLines={lines}>
        {name}
      </Text>
      {hasMore && (
        <TextButton
          onPress={() => openProductList({ title: name, initialFilters: { query: name } }, { isPushed: true })}
          accessibilityLabel={`${TR(I18nConstants.TR_VER_TODOS)}, ${name}`}
          textStyle={textStyles.smallTextButton}
        >
          {TR(I18nConstants.TR_VER_TODOS)}
        </TextButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 25 },
  header: { flexDirection: "row", alignItems: "center", gap: 15, marginBottom: 10, paddingHorizontal: 15 },
  name: { flex: 1 },
  row: { minHeight: 250 },
  // Room for the shadow of the cards.
  cards: { gap: 15, paddingHorizontal: 15, paddingVertical: 5 },
  message: { paddingHorizontal: 15 },
  retry: { width: "50%", marginTop: 15 },
});
