import { createContext, type RefObject, use } from "react";
import type { View } from "react-native";
import type { TextKey } from "#/i18n/TextsEs";

export type Step = {
  order: number;
  textKey: TextKey;
  view: RefObject<View | null>;
};

type Tour = {
  /** Takes a step into the tour until the returned function is called. */
  addStep: (step: Step) => () => void;
  /** Shows the steps that are on the screen, in their order. A running tour goes on. */
  start: () => void;
};

export const TourContext = createContext<Tour | null>(null);

/** Starts the tour of the `TourHost` around; nothing where there is none. */
export const useTourStart = () => use(TourContext)?.start;
