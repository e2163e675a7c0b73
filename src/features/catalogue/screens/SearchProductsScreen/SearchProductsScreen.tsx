/*
 * Switches between three contents below one search field: product results, suggested terms and the
 * category menu. The typed text lives in the screen and the rest of the state in the controller,
 * which is created above the switch, so the chosen list and the unfolded category are still there
 * when the text is cleared. Results need a long enough text; suggestions need an empty field and
 * an answer that arrives after the field gets the focus; otherwise the categories are shown. Those
 * are loaded by the section that displays them, so a user who only types does not depend on them.
 */
import { useIsFocused } from "@react-navigation/native";
import { useDeferredValue, useState } from "react";
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { Screen } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { TextButton } from "#/ui/widgets/TextButton";
import { Touchable } from "#/ui/widgets/Touchable";
import { ApFloatingButton, useEndWithButton } from "../../components/ApFloatingButton";
import { MyShoppingCarToolbar } from "../../components/MyShoppingCarToolbar";
import { ProductList } from "../../components/ProductList";
import { VisualizationListTypeTextSearch } from "../../model/VisualizationListType";
import { CategoriesService } from "../../services/CategoriesService";
import { CategoryAccordion } from "./CategoryAccordion";
import { SpecialSectionsRow, useSearchSpecialSectionLiterals } from "./SpecialSectionsRow";
import {
  ESearchProductMode,
  getSearchText,
  type SearchProductController,
  type SearchProductsParams,
  useSearchProductScreenController,
} from "./useSearchProductScreenController";

/**
 * Merges this route into the app's list of routes, which lets the compiler check its parameters
 * wherever somebody navigates here. They may be left out altogether, hence the empty object that
 * the screen falls back to.
 */
declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SearchProductsScreen: SearchProductsParams | undefined;
  }
}

/** Where products are searched for, by typing or through the categories. */
export function SearchProductsScreen({ route: { params = {} } }: ScreenProps<"SearchProductsScreen">) {
  const controller = useSearchProductScreenController(params);
  // Set by the field and also by a tap on a suggested term, which therefore behaves as if the user
  // had typed it.
  const [searchText, setSearchText] = useState("");
  // The field shows each letter at once, whatever is found meanwhile.
  const shownText = useDeferredValue(searchText);
  return (
    <Screen
      toolbar={
        <MyShoppingCarToolbar
          leftComponent={() => (
            <OBTouchableImage source={AppImages.IC_ARROW_TO_LEFT} onPress={goBack} style={styles.back} />
          )}
          searchValue={searchText}
          onSearchTextChange={setSearchText}
          onSubmitSearchText={controller.onSubmitSearchText}
          onFocusSearchField={controller.onFocusSearchField}
          showRemoveTextIcon={searchText !== ""}
          showVoidSearch={searchText === ""}
          showRecommendations
          autoFocus={!!params.autoSearchFocus}
        />
      }
      isLoading={controller.isWaitingToLoadScreen}
    >
      <SearchProductsScreenContentSection
        controller={controller}
        searchText={shownText}
        onChangeSearchText={setSearchText}
      />
      <ApFloatingButton />
    </Screen>
  );
}

type Props = { controller: SearchProductController };

type ContentProps = Props & { searchText: string; onChangeSearchText: (text: string) => void };

function SearchProductsScreenContentSection({ controller, searchText, onChangeSearchText }: ContentProps) {
  const { suggestedSearch, isApMode, submitSearchCategory } = controller;
  // The initializer runs once, so the product list gets the same object at every draw and not a
  // new one for each letter.
  const [listType] = useState(() => new VisualizationListTypeTextSearch());
  // Has to stay above the early return below, since hooks must run in the same order whichever
  // content is drawn.
  const paddingBottom = useEndWithButton(isApMode);
  // Empty for fewer than three characters or for nothing but spaces: "le" gives "", "lec" gives
  // "lec". A text that passes is not trimmed, so it equals `searchText`.
  const wantedText = getSearchText(searchText);
  if (wantedText) {
    return (
      <ProductList
        searchText={searchText}
        isPartialSearch
        visualizationListType={listType}
        contentContainerStyle={{ paddingBottom }}
        listFooterComponent={({ hasMore }) => (
          <SearchProductsScreenContentFooterSection
            hasMore={hasMore}
            onPress={() => submitSearchCategory(wantedText)}
          />
        )}
      />
    );
  }
  // Suggestions are undefined until they arrive, and an empty list counts as none; both lead to
  // the categories. So does a single letter: with "l" in the field the suggestions give way, yet
  // the text is too short for results. Taps are handled while the keyboard is up, so the first one
  // already reaches a row.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ flexGrow: 1, paddingBottom }}
    >
      {suggestedSearch?.searchList.length && !searchText ? (
        <SearchProductSuggestedSection {...suggestedSearch} onPress={onChangeSearchText} />
      ) : (
        <BrowseSection controller={controller} />
      )}
    </ScrollView>
  );
}

/**
 * `hasMore` is also what the footer returns when it is false, and React draws nothing for that.
 */
type FooterProps = { hasMore: boolean; onPress: () => void };

/** Leads from the first results to all of them. */
const SearchProductsScreenContentFooterSection = ({ hasMore, onPress }: FooterProps) =>
  hasMore && (
    <TextButton onPress={onPress} style={styles.seeAll}>
      {TR(I18nConstants.TR_VER_TODOS)}
    </TextButton>
  );

type SuggestedProps = { title?: string; searchList: string[]; onPress: (term: string) => void };

/** What others search for. */
function SearchProductSuggestedSection({ title, searchList, onPress }: SuggestedProps) {
  // The term serves as the key as well as the text, so the list must not hold the same term twice.
  return (
    <View style={styles.suggested}>
      <Text style={styles.suggestedTitle}>{title}</Text>
      {searchList.map((term) => (
        <Touchable key={term} onPress={() => onPress(term)} accessibilityLabel={term} style={styles.term}>
          <Text style={styles.termText}>{term}</Text>
          <Image source={AppImages.IC_CHEVRON_RIGHT} style={styles.chevron} />
        </Touchable>
      ))}
    </View>
  );
}

/** The categories. They are loaded only when somebody looks at them, who is then told if that fails. */
function BrowseSection({ controller }: Props) {
  const { mode, sections, isNested, hasCategories } = controller;
  const moments = useSearchSpecialSectionLiterals();
  // Looking at another screen on top does not unmount this one, so the focus has to be asked for
  // separately. It is both the key of the load and one of the reasons to hold it back.
  const isInFront = useIsFocused();
  /** Closing the failure's message also closes the screen. On its way out it must not load again. */
  const [hasFailed, setHasFailed] = useState(false);
  // The last argument holds the load back in three cases: the categories are already there, an
  // attempt has failed, or another screen is in front. A nested screen brings its categories along
  // and falls under the first.
  const { isLoading: loadingCategories } = useLoad(
    CategoriesService.uploadServices,
    String(isInFront),
    (failure) => {
      setHasFailed(true);
      DialogUtils.showGeneralConnectionErrorModal(failure, undefined, goBack);
    },
    hasCategories || hasFailed || !isInFront,
  );
  // Comes after all the hooks, so that their order is the same with and without the spinner.
  if (loadingCategories) return <LoadingView />;
  // The name of the groups may contain a line break meant for the narrow button; the heading puts
  // a space in its place.
  const titles = {
    [ESearchProductMode.ALL_PRODUCTS]: TR(I18nConstants.TR_CATEGORIAS),
    [ESearchProductMode.NOW_CHEAPER]: TR(I18nConstants.TR_AHORA_MAS_BARATO),
    [ESearchProductMode.RUVIZI_MOMENTS]: moments.title.replace("\n", " "),
  };
  // Nested screens have no buttons for the other lists, so they stay in ALL_PRODUCTS, and the
  // controller relies on that to leave the tracking to the first screen. An empty list is treated
  // by mode: ALL_PRODUCTS still draws the accordion, which also holds the nested screen's button
  // for the whole list, while the other two show a message.
  return (
    <>
      <SearchOptionButton
        icon={AppImages.IC_MULTISEARCH}
        text={TR(I18nConstants.TR_MULTIBUSCADOR)}
        onPress={() => {
          AnalyticsEvents.BUSQUEDA.MULTIBUSCADOR_BOTON.eventTrack();
          navigate(EScreenConstants.MULTI_SEARCH_SCREEN);
        }}
      />
      {!isNested && (
        <SpecialSectionsRow
          onPressAllProducts={controller.onPressAllProducts}
          onPressNowCheaper={controller.onPressNowCheaper}
          onPressMoments={controller.onPressMoments}
          onPressMostPurchases={controller.onPressMostPurchases}
          selected={mode}
          style={styles.special}
        />
      )}
      <Text style={styles.title} accessibilityRole="header">
        {titles[mode]}
      </Text>
      {sections.length > 0 || mode === ESearchProductMode.ALL_PRODUCTS ? (
        <CategoryAccordion controller={controller} />
      ) : (
        <Text style={styles.nothing}>{TR(I18nConstants.TR_NO_HAY_PRODUCTOS_DISPONIBLES_PARA_ESTA_CATEGORIA)}</Text>
      )}
    </>
  );
}

type OptionProps = { icon: ImageSourcePropType; text: string; onPress: () => void };

const SearchOptionButton = ({ icon, text, onPress }: OptionProps) => (
  <Touchable onPress={onPress} accessibilityLabel={text} style={styles.option}>
    <Image source={icon} style={styles.optionIcon} />
    <Text style={textStyles.productName}>{text}</Text>
  </Touchable>
);

/**
 * Where a shared text style is spread, it comes first, so that the keys after it win.
 */
const styles = StyleSheet.create({
  back: { width: 20, height: 20, tintColor: AppColors.ORANGE_F8951D },
  seeAll: { alignSelf: "center", marginVertical: 15 },
  suggested: { paddingHorizontal: 20 },
  suggestedTitle: { ...textStyles.rowLabel, marginVertical: 10 },
  term: { minHeight: 44, flexDirection: "row", alignItems: "center", paddingVertical: 5, outlineOffset: -2 },
  termText: { ...textStyles.small, flex: 1, color: AppColors.TEXT_3A3A41 },
  chevron: { width: 15, height: 15, resizeMode: "contain", tintColor: AppColors.GREY_8E8E9A },
  option: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: 15,
    marginHorizontal: 30,
    marginBottom: 10,
  },
  optionIcon: { width: 24, height: 24, resizeMode: "contain" },
  special: { marginVertical: 5, marginHorizontal: 15 },
  title: { ...textStyles.pageHeading, marginTop: 20, marginBottom: 5, marginHorizontal: 15 },
  nothing: { ...textStyles.body, margin: 15, textAlign: "center", color: AppColors.TEXT_4C4B55 },
});
