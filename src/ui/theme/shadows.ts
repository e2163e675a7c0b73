import { Platform, type ViewStyle } from "react-native";
import { AppColors } from "./AppColors";

type Shadow = {
  color: string;
  opacity: number;
  radius: number;
  offset: [x: number, y: number];
  /** Android's own way to cast a shadow; it only falls downwards. */
  elevation?: number;
  /** The same shadow for the browser, and for Android where `elevation` is missing. */
  box: string;
};

function shadow({ color, opacity, radius, offset: [width, height], elevation, box }: Shadow): ViewStyle {
  return Platform.select<ViewStyle>({
    ios: { shadowColor: color, shadowOpacity: opacity, shadowRadius: radius, shadowOffset: { width, height } },
    android: elevation ? { shadowColor: color, elevation } : { boxShadow: box },
    default: { boxShadow: box },
  });
}

/** Ready styles for everything that stands above the ground. */
export const shadows = {
  card: shadow({
    color: AppColors.TEXT_9997A2,
    opacity: 0.35,
    radius: 3,
    offset: [1, 1],
    elevation: 5,
    box: "1px 1px 6px rgba(153,151,162,.35)",
  }),
  voucherRow: shadow({
    color: AppColors.TEXT_9997A2,
    opacity: 0.3,
    radius: 4,
    offset: [2, 2],
    elevation: 2,
    box: "2px 2px 6px rgba(153,151,162,.3)",
  }),
  /** Cast upwards by the tab bar and the footer of the product detail. */
  tabBar: shadow({
    color: AppColors.TEXT_9997A2,
    opacity: 0.18,
    radius: 4,
    offset: [0, -2],
    box: "0 -2px 8px rgba(153,151,162,.18)",
  }),
  /** Cast upwards by the panel of totals. */
  totalsPanel: shadow({
    color: AppColors.BLACK_000,
    opacity: 0.1,
    radius: 6,
    offset: [0, -2],
    elevation: 5,
    box: "0 -2px 12px rgba(0,0,0,.1)",
  }),
  floatButton: shadow({
    color: AppColors.GREY_4A4A4A,
    opacity: 0.4,
    radius: 5,
    offset: [1, 1],
    elevation: 2,
    box: "1px 1px 10px rgba(74,74,74,.4)",
  }),
  roundFloatButton: shadow({
    color: AppColors.TEXT_9997A2,
    opacity: 0.35,
    radius: 5,
    offset: [1, 2],
    elevation: 3,
    box: "1px 2px 10px rgba(153,151,162,.35)",
  }),
};
