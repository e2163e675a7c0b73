import type { RefObject } from "react";
import type { View } from "react-native";

/** On phones a field of several lines is as high as its text. */
export const useFittingLines = (_field: RefObject<View | null>) => {};
