import type { RefObject } from "react";
import type { View } from "react-native";

/** Phones press by touch alone, which a view above keeps away by itself. */
export const useKeyCover = (_cover: RefObject<View | null>, _isShown: boolean) => {};
