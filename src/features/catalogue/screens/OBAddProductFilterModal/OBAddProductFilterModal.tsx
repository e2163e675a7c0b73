import { FlashList } from "@shopify/flash-list";
import { Image, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { TranslationsUtils } from "#/core/labels/TranslationsUtils";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useAppSelector } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBSearchTextField } from "#/ui/widgets/OBSearchTextField";
import { TextButton } from "#/ui/widgets/TextButton";
import { FloatingAcceptButton, LIST_END } from "../../components/FloatingAcceptButton";
import { CheckListLine, OBCheckListRow } from "../../components/OBCheckListRow";
import type { ProductFilterValue } from "../../model/ProductListFilters";
import type { ProductSortOrder } from "../../model/ProductSortOrder";
import { EGroupNameProductFilter, type ProductFilterSection } from "../../model/productFilterSections";
import { type ProductFilterParams, useProductFilterController } from "./useProductFilterController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    OBAddProductFilterModal: ProductFilterParams;
  }
}

/** A section's title, or one of its values. */
type Row = { section: ProductFilterSection; value?: ProductFilterValue; isLast?: boolean };

const toRows = (section: ProductFilterSection): Row[] => [
  { section },
  ...section.data.map((value, index) => ({ section, value, isLast: index === section.data.length - 1 })),
];

/** Chooses how a product list is sorted, and what it shows. */
export function OBAddProductFilterModal({ route, navigation }: ScreenProps<"OBAddProductFilterModal">) {
  const controller = useProductFilterController(route.params, navigation);
  const { sections, isLoading, isSelected, selected, toggle, orders, orderType, pickOrder } = controller;
  const { bottom } = useSafeAreaInsets();

  const renderTitle = ({ title, groupName }: ProductFilterSection) => (
    <View style={styles.section}>
      <View style={styles.row}>
        <Text style={styles.title} accessibilityRole="header">
          {title}
        </Text>
        {groupName === EGroupNameProductFilter.BRAND && (
          <TextButton onPress={controller.toggleAllBrands} textStyle={textStyles.smallTextButton}>
            {TR(controller.hasAllBrands ? I18nConstants.TR_NINGUNA_MARCA : I18nConstants.TR_TODAS_LAS_MARCAS)}
          </TextButton>
        )}
      </View>
      {groupName === EGroupNameProductFilter.BRAND && (
        <OBSearchTextField
          searchPlaceholder={TR(I18nConstants.TR_BUSCAR_MARCAS)}
          onTouchContainer={controller.searchBrand}
        />
      )}
    </View>
  );

  return (
    <Screen
      toolbar={
        <OBSafeAreaView style={styles.toolbar}>
          <View style={[styles.row, styles.bar]}>
            <TextButton onPress={controller.clear} textStyle={textStyles.smallTextButton}>
              {TR(I18nConstants.TR_LIMPIAR_FILTROS)}
            </TextButton>
            <TextButton onPress={controller.cancel} textStyle={textStyles.smallTextButton}>
              {TR(I18nConstants.TR_CANCELAR)}
            </TextButton>
          </View>
        </OBSafeAreaView>
      }
    >
      {orderType && <SortRow orders={orders} current={orderType} onPick={pickOrder} />}
      <View style={styles.list}>
        {isLoading ? (
          <LoadingView style={styles.loading} />
        ) : (
          <FlashList
            data={sections.flatMap(toRows)}
            extraData={selected}
            keyExtractor={({ section, value }) =>
              [section.groupName, value?.groupName, value?.value].filter(Boolean).join(" ")
            }
            getItemType={({ value }) => (value ? "value" : "title")}
            renderItem={({ item: { section, value, isLast } }) =>
              value ? (
                <>
                  <OBAddProductFilterRow data={value} isSelected={isSelected(value)} onPress={toggle} />
                  {isLast ? <View style={styles.sectionEnd} /> : <CheckListLine />}
                </>
              ) : (
                renderTitle(section)
              )
            }
            ListEmptyComponent={<Text style={styles.nothing}>{TR(I18nConstants.TR_NO_HAY_FILTROS_DISPONIBLES)}</Text>}
            contentContainerStyle={{ paddingBottom: bottom + LIST_END }}
          />
        )}
      </View>
      <FloatingAcceptButton onPress={controller.accept} />
    </Screen>
  );
}

type RowProps = { data: ProductFilterValue; isSelected: boolean; onPress: (value: ProductFilterValue) => void };

const OBAddProductFilterRow = ({ data, ...row }: RowProps) => (
  <OBCheckListRow title={data.name} item={data} selectedBackgroundColor={AppColors.ORANGE_FFEDD7} {...row} />
);

type SortRowProps = {
  orders: ProductSortOrder[];
  current: ProductSortOrder;
  onPick: (order: ProductSortOrder) => void;
};

function SortRow({ orders, current, onPick }: SortRowProps) {
  const labels = useAppSelector((state) => state.TranslationsReducer.active);
  const nameOf = ({ label }: ProductSortOrder) => TranslationsUtils.getInstance().getTranslationFromKey(label, labels);
  const title = TR(I18nConstants.TR_ORDENAR_POR);
  return (
    <View style={[styles.row, styles.sort]}>
      <Text style={textStyles.rowLabel}>{title}</Text>
      <OBAppPopupMenu
        buttons={orders.map((order) => !!nameOf(order) && { text: nameOf(order), onPress: () => onPick(order) })}
        accessibilityLabel={`${title} ${nameOf(current)}`}
        triggerOuterWrapper={styles.orderPlace}
      >
        <View style={[styles.row, styles.order]}>
          <Text style={styles.orderName}>{nameOf(current)}</Text>
          <Image source={AppImages.IC_CHEVRON_RIGHT} style={styles.chevron} />
        </View>
      </OBAppPopupMenu>
    </View>
  );
}

const line = { borderBottomWidth: 1, borderColor: AppColors.GREY_E3E3E3 };

const styles = StyleSheet.create({
  toolbar: { backgroundColor: AppColors.WHITE_FFF },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  bar: { ...line, minHeight: 55, paddingHorizontal: 15 },
  sort: { ...line, minHeight: 57, flexWrap: "wrap", paddingVertical: 6, paddingLeft: 15 },
  orderPlace: { maxWidth: "100%", marginLeft: "auto" },
  order: { minHeight: 44, gap: 12, paddingHorizontal: 15 },
  orderName: { ...textStyles.body, flexShrink: 1, color: AppColors.TEXT_565466 },
  chevron: { width: 12, height: 12, resizeMode: "contain", tintColor: AppColors.GREY_565466 },
  list: { flex: 1 },
  loading: { justifyContent: "flex-start", paddingTop: 80 },
  section: { gap: 10, paddingTop: 20, paddingBottom: 10, paddingHorizontal: 15 },
  title: textStyles.toolbarTitle,
  sectionEnd: { height: 15 },
  nothing: {
    ...textStyles.body,
    marginTop: 30,
    paddingHorizontal: 30,
    textAlign: "center",
    color: AppColors.TEXT_565466,
  },
});
