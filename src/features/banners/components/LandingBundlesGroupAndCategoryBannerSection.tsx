import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet } from "react-native";
import type { Id } from "#/core/model/Id";
import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { EShoppingCategoryType } from "#/features/catalogue/model/EShoppingCategoryType";
import type { ProductListFilters } from "#/features/catalogue/model/ProductListFilters";
import type { ShoppingCategory } from "#/features/catalogue/model/ShoppingCategory";
import { useAppSize } from "#/ui/layout/useAppSize";
import { type BannerContentEntity, type BannerGroupEntity, EBannerCodeTypeEntity } from "../model/BannerContentEntity";
import {
  asUserGetBoundlesBanner,
  asUserGetCategoryBanner,
  asUserGetGroupBanner,
  asUserGetLandingBanner,
} from "../use-cases/asUserGetBanners";
import { BannerSlider } from "./BannerSlider";

const { BUNDLES_APP, CATEGORY_APP_GRID, GROUP_APP_GRID, LANDING_APP_GRID } = EBannerCodeTypeEntity;

const loads = {
  [BUNDLES_APP]: () => asUserGetBoundlesBanner(),
  [CATEGORY_APP_GRID]: (id: Id) => asUserGetCategoryBanner(Number(id)),
  [GROUP_APP_GRID]: (id: Id) => asUserGetGroupBanner(String(id)),
  [LANDING_APP_GRID]: (id: Id) => asUserGetLandingBanner(String(id)),
};

/** Which banners to load: their place, and the id of the category, group or landing that is listed there. */
type Question = [place: keyof typeof loads, id: Id];

const placeOfType: Record<number, Question[0]> = {
  [EShoppingCategoryType.BOUNDLES]: BUNDLES_APP,
  [EShoppingCategoryType.CATEGORY]: CATEGORY_APP_GRID,
  [EShoppingCategoryType.GROUP]: GROUP_APP_GRID,
};

function questionsOfFilters({ landingCode, category, group }: ProductListFilters): Question[] {
  if (landingCode) return [[LANDING_APP_GRID, landingCode.key]];
  const questions: [Question[0], Id | undefined][] = [
    [CATEGORY_APP_GRID, category],
    [GROUP_APP_GRID, group],
  ];
  return questions.filter((question): question is Question => Boolean(question[1]));
}

type Props = {
  /** Entries of the category menu; the first one with an id counts. */
  shoppingCategory?: Pick<ShoppingCategory, "id" | "type">[];
  actualFilters?: ProductListFilters;
};

/** The banners above a result list. While the next ones load, the last ones stay. */
export function LandingBundlesGroupAndCategoryBannerSection({ shoppingCategory, actualFilters }: Props) {
  const { width } = useAppSize();
  const [groups, setGroups] = useState<BannerGroupEntity[]>([]);

  const entry = shoppingCategory?.find(({ id }) => id);
  const questions = [
    ...(entry && entry.type in placeOfType ? [[placeOfType[entry.type], entry.id] as Question] : []),
    ...questionsOfFilters(actualFilters ?? {}),
  ];
  const isWithoutEntry = !!shoppingCategory && !entry;

  const ask = useEffectEvent((show: (place: string, answer: BannerContentEntity[]) => void) => {
    if (isWithoutEntry) setGroups([]);
    for (const [place, id] of questions) {
      // Banners that come later than this are left out: they would push the list away from under the finger.
      within(SIDE_SERVICE_MS, loads[place](id)).then(
        (answer) => answer && show(place, answer),
        () => {},
      );
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: other questions are asked anew
  useEffect(() => {
    let isLatest = true;
    ask((place, answer) => {
      if (isLatest) setGroups(answer.find(({ code }) => code === place)?.components ?? []);
    });
    return () => {
      isLatest = false;
    };
  }, [questions.join(), isWithoutEntry]);

  const itemWidth = width - 20;
  return (
    <BannerSlider
      bannerGroup={groups}
      containerStyle={styles.section}
      carouselConfigProps={{
        itemWidth,
        sliderWidth: itemWidth,
        containerCustomStyle: { flexGrow: 0, height: itemWidth / 4 },
      }}
    />
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 10 },
});
