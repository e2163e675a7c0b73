import { type ReactNode, useEffect, useState } from "react";
import { I18nConstants } from "#/i18n/I18nConstants";
import { CopilotService } from "#/ui/tour/CopilotService";
import { useTourStart } from "#/ui/tour/TourContext";
import { TourStep } from "#/ui/tour/TourStep";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { useOrderMenu } from "../../hooks/useOrderMenu";
import type { MyShoppingOrder } from "../../model/MyShoppingOrder";

/** Gives the menu time to reach its place, which the tour points at. */
const TOUR_DELAY_MS = 50;

/** The tour points at one menu only: the first one drawn. */
let hasStep = false;

function takeStep() {
  const isFree = !hasStep;
  hasStep = true;
  return isFree;
}

/** The first time that an order can be changed, a tour shows where. */
function TouredMenu({ children }: { children: ReactNode }) {
  const start = useTourStart();
  const [isStep] = useState(takeStep);

  useEffect(() => {
    if (!isStep) return;
    let timer: ReturnType<typeof setTimeout>;
    CopilotService.needShowMyShoppingsMenuCopilot().then((isNeeded) => {
      if (isNeeded) timer = setTimeout(() => start?.(), TOUR_DELAY_MS);
    });
    return () => {
      hasStep = false;
      clearTimeout(timer);
    };
  }, [isStep, start]);

  const textKey = I18nConstants.TR_DESDE_AQUI_PODRAS_RETRASAR_LA_ENTREGA_ANYADIR_PRODUCTOS_Y_CANCELAR;
  if (!isStep) return children;
  return (
    <TourStep order={1} textKey={textKey}>
      {children}
    </TourStep>
  );
}

type Props = { order: MyShoppingOrder; addProducts: () => void };

/** What can still be done with an order of the list. */
export function MyShoppingListItemPopupMenu({ order, addProducts }: Props) {
  const { buttons, onPressTrigger } = useOrderMenu(order, addProducts);
  if (!buttons.length) return null;
  return (
    <TouredMenu>
      <OBAppPopupMenu buttons={buttons} onPressTrigger={onPressTrigger} />
    </TouredMenu>
  );
}
