import { type ReactNode, use, useEffect, useRef } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import type { TextKey } from "#/i18n/TextsEs";
import { TourContext } from "./TourContext";

type Props = {
  order: number;
  /** What the tour says about the content. */
  textKey: TextKey;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Content that a guided tour points at. Outside a `TourHost` it is just drawn. */
export function TourStep({ order, textKey, style, children }: Props) {
  const view = useRef<View>(null);
  const tour = use(TourContext);
  useEffect(() => tour?.addStep({ order, textKey, view }), [tour, order, textKey]);
  return (
    <View ref={view} collapsable={false} style={style}>
      {children}
    </View>
  );
}
