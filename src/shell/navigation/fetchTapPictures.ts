import { Image } from "react-native";
import { AppImages } from "#/ui/theme/AppImages";

/**
 * Fetches the pictures that appear only with a tap, such as a tick. The browser would otherwise fetch them at that
 * moment, and show a gap until they came.
 */
export function fetchTapPictures() {
  const pictures = [
    AppImages.IC_ADD,
    AppImages.IC_REMOVE,
    AppImages.IC_DELETE,
    AppImages.IC_MINUS,
    AppImages.IC_CLOSE,
    AppImages.IC_CHECK,
    AppImages.IC_CHECK_ACTIVE,
    AppImages.IC_CHECK_INACTIVE,
    AppImages.IC_RADIO_ON,
    AppImages.IC_RADIO_OFF,
    AppImages.IC_DELETE_FROM_LIST,
    AppImages.IC_BASKET_ADD,
    AppImages.IC_BASKET_REMOVE,
    AppImages.IC_HEART_RED_FULL,
    AppImages.IC_HEART_EMPTY_GREY_STROKE,
    AppImages.IC_ARROW_UP,
    AppImages.IC_ARROW_DOWN,
  ] as unknown as { uri: string }[];
  for (const { uri } of pictures) Image.prefetch(uri).catch(() => {});
}
