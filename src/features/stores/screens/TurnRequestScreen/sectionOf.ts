import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import type { Section, TurnCategory, TurnTicket } from "../../model/Turn";

/** How the counters that every store has are shown. */
const looks = (): Record<string, Pick<Section, "name" | "icon" | "color">> => ({
  CAR: { name: TR(I18nConstants.TR_CARNICERIA), icon: AppImages.IC_TURN_SECTION_1, color: AppColors.BURGUNDI_7C0C34 },
  CHA: { name: TR(I18nConstants.TR_CHARCUTERIA), icon: AppImages.IC_TURN_SECTION_2, color: AppColors.PINK_F30B47 },
  PES: { name: TR(I18nConstants.TR_PESCADERIA), icon: AppImages.IC_TURN_SECTION_3, color: AppColors.BLUE_0085C0 },
});

/** A counter with this device's turn there. */
export function sectionOf(category: TurnCategory, shop: string, tickets: TurnTicket[]): Section {
  const { CategoryID: id, CategoryTitle: title = "", TicketCount: ticketCount } = category;
  const own = tickets.findLast(
    ({ BranchId, CategoryId, YourTicket }) =>
      BranchId === shop && CategoryId === id && !!YourTicket && YourTicket !== "-",
  );
  return {
    id,
    ticketCount,
    branchId: shop,
    myTicket: own?.YourTicket,
    lastTicket: own?.LastTicketCall,
    device: own?.device,
    ...(looks()[id] ?? {
      name: title.charAt(0).toUpperCase() + title.slice(1),
      icon: AppImages.IC_RUVIZI_LOGO_SMALL,
      color: AppColors.ORANGE_EE7128,
    }),
  };
}
