import { useDeferredValue, useEffect, useEffectEvent, useState } from "react";
import { Keyboard } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigatePush } from "#/core/navigation/navigationRef";
import { useAppSelector } from "#/core/state/AppStore";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import type { EProductListCardStyle } from "../../model/EProductListCardStyle";
import type { ShoppingCategory } from "../../model/ShoppingCategory";
import type { SuggestedSearch } from "../../model/SuggestedSearch";
import {
  type VisualizationListType,
  VisualizationListTypeCategoryGrid,
  VisualizationListTypeGroupGrid,
  VisualizationListTypeLandingGrid,
  VisualizationListTypeTextSearch,
} from "../../model/VisualizationListType";
import { TOLProductsService } from "../../services/TOLProductsService";
import { asUserGetSuggestedSearch } from "../../use-cases/searchTexts";

/** Which list the user looks through. */
export enum ESearchProductMode {
  ALL_PRODUCTS,
  NOW_CHEAPER,
  RUVIZI_MOMENTS,
}

export type SearchProductsParams = {
  /** Gets what the user has chosen. */
  onFinishSearch?: (
    text: string,
    categories?: ShoppingCategory[],
    category?: ShoppingCategory,
    landing?: undefined,
    listType?: VisualizationListType,
  ) => void;
  cardType?: EProductListCardStyle;
  /** Listed in place of the whole menu, on the screens that lead deeper into it. */
  categories?: ShoppingCategory[];
  /** The one that holds `categories`. */
  parentCategory?: ShoppingCategory;
  /** The field has the focus from the start. */
  autoSearchFocus?: boolean;
};

const { ALL_PRODUCTS, NOW_CHEAPER, RUVIZI_MOMENTS } = ESearchProductMode;

/** Shorter texts find too much. */
const SHORTEST_SEARCH = 3;

/** The text to search for; empty while it is too short. */
export const getSearchText = (text: string) => (text.length < SHORTEST_SEARCH || !text.trim() ? "" : text);

export const useTolMasterData = () => useAppSelector((state) => state.TolMasterDataReducer);

/** Everything but the typed text. That changes with each letter, and would draw the categories again each time. */
export function useSearchProductScreenController(params: SearchProductsParams) {
  const { onFinishSearch, cardType, categories, parentCategory } = params;
  const { shoppingCategories, nowCheaperCategory, ruviziMoments } = useTolMasterData();
  const [mode, setMode] = useState(ALL_PRODUCTS);
  /** The key of the category that is unfolded. */
  const [openSection, setOpenSection] = useState<string>();
  const [suggestedSearch, setSuggestedSearch] = useState<SuggestedSearch>();
  // Lets the screen appear before its long content is drawn.
  const isWaitingToLoadScreen = useDeferredValue(false, true);

  const open = useEffectEvent(() => {
    if (!categories && !parentCategory) AnalyticsEvents.BUSQUEDA.BUSQUEDA.eventTrack();
  });
  useEffect(() => open(), []);

  /** Reports the choice to analytics, and gives the name of the list that it leads to. */
  function track(text: string, category?: ShoppingCategory): VisualizationListType | undefined {
    const { BUSQUEDA } = AnalyticsEvents;
    if (text) {
      BUSQUEDA.BUSQUEDA_DE_TEXTO.eventTrack({ label: text });
      return new VisualizationListTypeTextSearch();
    }
    if (!category) return undefined;
    const id = String(category.id);
    const chosen = { label: id, name: category.nombre };
    if (mode === RUVIZI_MOMENTS) {
      BUSQUEDA.BUSQUEDA_MOMENTOS.eventTrack(chosen);
      return new VisualizationListTypeGroupGrid(id);
    }
    if (mode === NOW_CHEAPER) {
      BUSQUEDA.BUSQUEDA_BUSQUEDA_MAS_BARATO.eventTrack(chosen);
      return new VisualizationListTypeLandingGrid(id);
    }
    // The screen that the user began with tracks the choice.
    if (categories) return undefined;
    BUSQUEDA.BUSQUEDA_DE_CATEGORIA.eventTrack(chosen);
    return new VisualizationListTypeCategoryGrid(id);
  }

  function submitSearchCategory(text: string, chosen?: ShoppingCategory[], category?: ShoppingCategory) {
    const listType = track(text, category);
    onFinishSearch?.(text, chosen, category, undefined, listType);
  }

  function show(next: ESearchProductMode) {
    setMode(next);
    setOpenSection(undefined);
  }

  const sections = {
    [ALL_PRODUCTS]: categories ?? shoppingCategories,
    [NOW_CHEAPER]: nowCheaperCategory,
    [RUVIZI_MOMENTS]: ruviziMoments,
  };

  return {
    mode,
    sections: sections[mode],
    openSection,
    suggestedSearch,
    isWaitingToLoadScreen,
    hasCategories: !!categories || shoppingCategories.length > 0,
    isNested: !!categories,
    isApMode: !!useAppModeOrder(),

    onSubmitSearchText: Keyboard.dismiss,
    onFocusSearchField: () => void asUserGetSuggestedSearch().then(setSuggestedSearch, () => {}),
    keyOf: ({ id }: ShoppingCategory) => `${mode}${id}`,
    toggleSection: (key: string) => setOpenSection(key === openSection ? undefined : key),

    onPressAllProducts: () => show(ALL_PRODUCTS),
    onPressNowCheaper() {
      AnalyticsEvents.BUSQUEDA.BUSQUEDA_MAS_BARATO_BOTON.eventTrack();
      show(NOW_CHEAPER);
    },
    onPressMoments() {
      AnalyticsEvents.BUSQUEDA.BUSQUEDA_MOMENTOS_BOTON.eventTrack();
      show(RUVIZI_MOMENTS);
    },
    onPressMostPurchases() {
      AnalyticsEvents.BUSQUEDA.TUS_MAS_COMPRADOS_BUSQUEDA.eventTrack();
      TOLProductsService.getInstance().openUserMorePurchases();
    },

    submitSearchCategory,
    /** Everything that a screen within the menu lists. */
    submitSearchAllCategories: () =>
      onFinishSearch?.("", parentCategory ? [parentCategory] : categories, parentCategory),
    /** Leads deeper into the menu. */
    refreshScreenData: (category: ShoppingCategory) =>
      navigatePush(EScreenConstants.SEARCH_PRODUCTS_SCREEN, {
        categories: category.subcategories,
        parentCategory: category,
        cardType,
        onFinishSearch: submitSearchCategory,
      }),
  };
}

export type SearchProductController = ReturnType<typeof useSearchProductScreenController>;
