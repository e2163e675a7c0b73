/*
 * Builds a custom tab navigator that pairs a tab bar with swipeable pages and covers both until
 * the first offers are in. The navigation state is the one source for the shown tab: swipes
 * dispatch a jump, and any change of index moves the pager. On mount both kinds of offers are
 * loaded together, and the result may switch to the coupons before the cover lifts. The progress
 * of that load reaches the pages through the FirstOffers context.
 */
import {
  createNavigatorFactory,
  type ParamListBase,
  type TabActionHelpers,
  TabActions,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
  useRoute,
} from "@react-navigation/native";
import { type ContextType, type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { SwipePager, type SwipePagerHandle } from "#/ui/widgets/SwipePager";
import { useFavoritesList } from "../../hooks/coupons";
import { FirstOffers } from "../../hooks/firstOffers";
import { asUserGetMyCoupons } from "../../use-cases/asUserGetMyCoupons";
import { asUserGetMyFavourites } from "../../use-cases/asUserGetMyFavourites";
import { MisCuponesAhorroScreen } from "../MisCuponesAhorroScreen/MisCuponesAhorroScreen";
import { MisFavoritosScreen } from "../MisFavoritosScreen/MisFavoritosScreen";
import { OBMyOffersTabBar } from "./OBMyOffersTabBar";

const { MIS_FAVORITOS_SCREEN, MIS_CUPONES_AHORRO_SCREEN } = EScreenConstants;

/**
 * OffersTabs is a function declaration and thus hoisted, which allows its use above its
 * definition.
 */
const Tabs = createNavigatorFactory(OffersTabs)();

/** The member's offers: the favourites of the month beside the savings coupons. */
export const MyOffersTabStack = () => (
  <Tabs.Navigator>
    <Tabs.Screen name={MIS_FAVORITOS_SCREEN} component={MisFavoritosScreen} />
    <Tabs.Screen name={MIS_CUPONES_AHORRO_SCREEN} component={MisCuponesAhorroScreen} />
  </Tabs.Navigator>
);

function OffersTabs({ children }: { children: ReactNode }) {
  // With backBehavior "none", going back does not step through the tabs visited before but is left
  // to the parent navigator.
  const { state, navigation, descriptors, NavigationContent } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    object,
    Record<never, never>
  >(TabRouter, { children, backBehavior: "none" });
  // The target limits the jump to this navigator, so no other tab navigator can take it.
  const show = (name: string) => navigation.dispatch({ ...TabActions.jumpTo(name), target: state.key });
  const { isCovered, firstLoad } = useFirstOffers(() => show(MIS_CUPONES_AHORRO_SCREEN));

  // The tab bars and other screens change the tab without a swipe.
  const pager = useRef<SwipePagerHandle>(null);
  useEffect(() => pager.current?.goTo(state.index), [state.index]);

  // onChange ignores the index already in front, so a pager moved by the effect above does not
  // dispatch the same tab again.
  return (
    <NavigationContent>
      <OBMyOffersTabBar index={state.index} />
      <SwipePager
        ref={pager}
        count={state.routes.length}
        index={state.index}
        onChange={(index) => index !== state.index && show(state.routeNames[index])}
        ahead={1}
        renderPage={(index) => (
          <FirstOffers value={firstLoad}>{descriptors[state.routes[index].key].render()}</FirstOffers>
        )}
      />
      <LoadingView isShow={isCovered} translucent={false} />
    </NavigationContent>
  );
}

/** How long the cover hides the change of tabs. */
const TAB_CHANGE_MS = 1100;

/**
 * Loads the offers of both tabs. Favourites that another screen has loaded show until then. A member with coupons but
 * without favourites sees the coupons first.
 */
function useFirstOffers(showCoupons: () => void) {
  const hasFavourites = useFavoritesList().length > 0;
  // Read once: favourites that arrive later do not lift the cover by themselves.
  const [isCovered, setIsCovered] = useState(!hasFavourites);
  const [firstLoad, setFirstLoad] = useState<ContextType<typeof FirstOffers>>("coming");
  // New parameters mean that somebody has opened a tab meanwhile. That tab then stays.
  const { params } = useRoute();
  const firstParams = useRef(params);

  const load = useEffectEvent(async () => {
    const uncover = () => setIsCovered(false);
    try {
      // Both must succeed. If one fails, the whole first load counts as failed, even if the other
      // has answered.
      const [favourites, coupons] = await Promise.all([asUserGetMyFavourites(), asUserGetMyCoupons()]);
      setFirstLoad("here");
      // With 0 favourites and 3 coupons under the cover, the coupons are chosen. With 0 and 0, or
      // when pages were visible from the start, the tab stays.
      if (!isCovered || Object.keys(favourites).length || !Object.keys(coupons).length) return uncover();
      chooseCoupons();
      setTimeout(uncover, TAB_CHANGE_MS);
    } catch {
      setFirstLoad("failed");
      uncover();
    }
  });
  // Separate from load because load keeps the values of the render in which it was called. An
  // effect event called after the await sees the latest params.
  const chooseCoupons = useEffectEvent(() => {
    if (params === firstParams.current) showCoupons();
  });
  // void drops the promise, since an effect may return nothing but a cleanup function.
  useEffect(() => void load(), []);
  return { isCovered, firstLoad };
}
