/*
 * Draws the category menu as foldable rows and turns taps into an unfolding, a search or a deeper
 * screen. The controller owns the state: it supplies the list and the key of the open section, and
 * the rows call back into it, so nothing here remembers what is unfolded. A category without
 * subcategories is searched at once. A top-level one that has some unfolds in place, while one
 * inside an unfolded section opens on a screen of its own. Both levels are drawn by the same row,
 * whose mode decides the arrow and the emphasis.
 */
import { Image, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { RemotePicture } from "#/ui/widgets/RemotePicture";
import { TextButton } from "#/ui/widgets/TextButton";
import { Touchable } from "#/ui/widgets/Touchable";
import type { ShoppingCategory } from "../../model/ShoppingCategory";
import type { SearchProductController } from "./useSearchProductScreenController";

/**
 * The members count from 0 and index `ARROWS`. HEADER_HIDE is 0 and therefore falsy, so a mode has
 * to be compared with a member, not tested for truth.
 */
export enum ESearchRowMode {
  HEADER_HIDE,
  HEADER_SHOW,
  ROW_INTO_HEADER,
  ROW,
  CLEAR_ROW,
}

const { HEADER_HIDE, HEADER_SHOW, ROW_INTO_HEADER, ROW, CLEAR_ROW } = ESearchRowMode;

const ARROWS = {
  [HEADER_HIDE]: AppImages.IC_ARROW_DOWN,
  [HEADER_SHOW]: AppImages.IC_ARROW_UP,
  [ROW_INTO_HEADER]: AppImages.IC_CHEVRON_RIGHT,
  [ROW]: AppImages.IC_CHEVRON_RIGHT,
  [CLEAR_ROW]: undefined,
};

type RowProps = { item: ShoppingCategory; mode?: ESearchRowMode; showSeparator?: boolean; onPress: () => void };

export function SearchRow({ item, mode = HEADER_SHOW, showSeparator = true, onPress }: RowProps) {
  const { nombre, iconUrl } = item;
  // Text enlarged in the system settings may wrap: at a scale of 1.3 the name takes as many lines
  // as it needs and the row grows past its minimum height, at 1 it is cut to one line.
  const { fontScale } = useWindowDimensions();
  // Only headers can unfold. For the other modes `aria-expanded` stays undefined, so that a row
  // which leads elsewhere is not announced as collapsed.
  const isHeader = mode === HEADER_SHOW || mode === HEADER_HIDE;
  const arrow = ARROWS[mode];
  return (
    <>
      {showSeparator && <SearchSeparator />}
      <Touchable
        onPress={onPress}
        activeOpacity={0.6}
        accessibilityLabel={nombre}
        aria-expanded={isHeader ? mode === HEADER_SHOW : undefined}
        style={[styles.row, mode === ROW_INTO_HEADER && styles.innerRow]}
      >
        <View style={styles.iconPlace}>
          {!!iconUrl && (
            <View style={styles.icon}>
              <RemotePicture source={{ uri: iconUrl }} resizeMode="contain" />
            </View>
          )}
        </View>
        <Text style={[styles.name, isHeader && styles.headerName]} numberOfLines={fontScale > 1 ? undefined : 1}>
          {nombre}
        </Text>
        {!!arrow && <Image source={arrow} style={[styles.arrow, isHeader && styles.headerArrow]} />}
      </Touchable>
    </>
  );
}

export const SearchSeparator = () => <View style={styles.separator} />;

/** Catalogue groups may have a word for an id; the shop's own first category lists everything. */
const canListAll = ({ id }: ShoppingCategory) =>
  id !== "" && Number(id) >= 0 && String(id) !== BuildConfig.DEFAULT_CATEGORY;

type Props = { controller: SearchProductController };

/** The categories, one unfolded at a time. */
export function CategoryAccordion({ controller }: Props) {
  // `isNested` means that the list came with the route, not from the store. Only then is there a
  // button for the whole list, which submits the parent category when there is one.
  const { sections, openSection, keyOf, isNested } = controller;
  return (
    <View>
      {sections.map((category, index) => {
        // The key joins the mode and the id: category 3 is "03" among all products and "13" among
        // the cheaper ones. The same category in two lists thus never shares a key.
        const key = keyOf(category);
        const isActive = key === openSection;
        return (
          <View key={key}>
            <SearchProductsScreenContentHeaderSection
              controller={controller}
              category={category}
              index={index}
              isActive={isActive}
            />
            {isActive && <SearchContent controller={controller} parentCategory={category} />}
          </View>
        );
      })}
      {isNested && (
        <TextButton onPress={controller.submitSearchAllCategories} style={styles.listAll}>
          {TR(I18nConstants.TR_VER_TODOS)}
        </TextButton>
      )}
    </View>
  );
}

type HeaderProps = Props & { category: ShoppingCategory; index: number; isActive: boolean };

/** Unfolds a category, or searches it when it holds no others. */
function SearchProductsScreenContentHeaderSection({ controller, category, index, isActive }: HeaderProps) {
  const { keyOf, toggleSection, submitSearchCategory } = controller;
  // A missing list and an empty one count alike: the row loses its arrow, and a tap submits the
  // category with an empty text, which makes the controller report a category and not a typed
  // search.
  const hasContent = !!category.subcategories?.length;
  const headerMode = isActive ? HEADER_SHOW : HEADER_HIDE;
  return (
    <SearchRow
      item={category}
      mode={hasContent ? headerMode : CLEAR_ROW}
      showSeparator={index > 0}
      onPress={() => (hasContent ? toggleSection(keyOf(category)) : submitSearchCategory("", [category], category))}
    />
  );
}

/** What an unfolded category holds. */
function SearchContent({ controller, parentCategory }: Props & { parentCategory: ShoppingCategory }) {
  // `refreshScreenData` pushes this same screen with the subcategories as its list. What is chosen
  // there returns through this controller's `submitSearchCategory`, so the choice climbs back
  // level by level.
  const { submitSearchCategory, refreshScreenData } = controller;
  // The last button depends on the parent's id. 12 passes; a word becomes NaN, which fails the
  // comparison with 0; an empty id needs its own test, because Number("") is 0.
  return (
    <View style={styles.content}>
      {parentCategory.subcategories?.map((category) => (
        <View key={category.id}>
          <SearchRow
            item={category}
            mode={ROW_INTO_HEADER}
            showSeparator={false}
            onPress={() =>
              category.subcategories?.length
                ? refreshScreenData(category)
                : submitSearchCategory("", [category], category)
            }
          />
          <SearchSeparator />
        </View>
      ))}
      {canListAll(parentCategory) && (
        <TextButton
          onPress={() => submitSearchCategory("", [parentCategory], parentCategory)}
          accessibilityLabel={`${TR(I18nConstants.TR_VER_TODOS)}, ${parentCategory.nombre}`}
          style={styles.listAllOfOne}
        >
          {TR(I18nConstants.TR_VER_TODOS)}
        </TextButton>
      )}
    </View>
  );
}

/**
 * The place for the icon keeps its 40 points even without an icon, so names start at the same 15 +
 * 40 + 8 = 63 points in every row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    paddingVertical: 4,
    paddingHorizontal: 15,
    outlineOffset: -2,
  },
  innerRow: { minHeight: 48 },
  iconPlace: { width: 40, height: 40, alignItems: "center", justifyContent: "center", marginRight: 8 },
  icon: { width: 22, height: 22 },
  name: { ...textStyles.categoryBand, flex: 1, fontFamily: AppFonts.Nunito_Regular, color: AppColors.TEXT_565466 },
  headerName: { fontFamily: AppFonts.Nunito_Bold },
  arrow: { width: 15, height: 15, marginLeft: 15, resizeMode: "contain", tintColor: AppColors.GREY_8E8E9A },
  headerArrow: { tintColor: AppColors.ORANGE_F8951D },
  separator: { width: "95%", height: 1, alignSelf: "center", backgroundColor: AppColors.GREY_979797_A40 },
  content: { backgroundColor: AppColors.ORANGE_F8951D_A08 },
  listAllOfOne: { alignSelf: "flex-end", margin: 15 },
  listAll: { alignSelf: "flex-start", marginLeft: 55, marginRight: 15, marginVertical: 10 },
});
