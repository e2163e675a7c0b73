/*
 * Puts the guided tour around the screen of the next voucher. The outer component creates the
 * scroll reference and the tour's host. The inner one takes its data from the controller, and
 * draws the toolbar, the pull to refresh and the content. The tour can begin in two ways with the
 * same function: from the info icon, or from the controller on a first visit.
 */
import { type RefObject, useRef } from "react";
import type { ScrollView } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { useTourStart } from "#/ui/tour/TourContext";
import { TourHost } from "#/ui/tour/TourHost";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { MyNextVoucherContent } from "./MyNextVoucherContent";
import { useNextVoucherScreenController } from "./useNextVoucherScreenController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /**
     * Undefined means that the route takes no parameters.
     */
    MyNextVoucherScreen: undefined;
  }
}

type Props = ScreenProps<"MyNextVoucherScreen">;

/** How this month's purchases grow into the next voucher. */
export function MyNextVoucherScreen(props: Props) {
  // Created above both users of it: the host gets the same reference as the scrolling screen, so
  // the tour works on the list that the member sees.
  const scroll = useRef<ScrollView>(null);
  return (
    <TourHost scroll={scroll}>
      <NextVoucher {...props} scroll={scroll} />
    </TourHost>
  );
}

function NextVoucher({ navigation, scroll }: Props & { scroll: RefObject<ScrollView | null> }) {
  // The hook belongs to the tour's context, so it has to run in a component below TourHost. That
  // is why the screen is split in two.
  const start = useTourStart();
  const { chequeDiario, refreshing, reloadCheques, onCompraDelMesPress } = useNextVoucherScreenController({
    navigation,
    start,
  });
  // Without a record there is nothing to draw, and the controller's effect leaves the screen. The
  // return must stay below the hooks, which have to run in the same order on every render.
  if (!chequeDiario) return null;
  return (
    <Screen
      scrolls
      scroll={scroll}
      toolbar={
        <OBToolbar
          title={TR(I18nConstants.TR_PROXIMO_CHEQUE)}
          imgRightEnabled
          imgRightSource={AppImages.IC_INFO_CIRCLE}
          imgRightStyle={{ tintColor: AppColors.TEXT_3A3A41 }}
          imgRightOnPress={start}
          style={{ backgroundColor: AppColors.WHITE_FAFAFA }}
        />
      }
      refreshControl={OBRefreshControlForList.getRefreshControl(refreshing, reloadCheques)}
      backgroundColor={AppColors.WHITE_FAFAFA}
    >
      <MyNextVoucherContent chequeDiario={chequeDiario} onCompraDelMesPress={onCompraDelMesPress} />
    </Screen>
  );
}
