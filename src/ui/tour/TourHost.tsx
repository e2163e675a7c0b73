import { type ReactNode, type RefObject, useRef, useState } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { type Step, TourContext } from "./TourContext";
import { TourOverlay } from "./TourOverlay";

type Props = {
  /** The scroll view around the steps: it brings each one into sight. */
  scroll?: RefObject<ScrollView | null>;
  children: ReactNode;
};

/** Stands around a whole screen and runs its guided tour over it. */
export function TourHost({ scroll, children }: Props) {
  const screen = useRef<View>(null);
  const [running, setRunning] = useState<Step[]>([]);
  const [tour] = useState(() => {
    const steps = new Set<Step>();
    return {
      addStep(step: Step) {
        steps.add(step);
        return () => void steps.delete(step);
      },
      start() {
        setRunning((now) => (now.length ? now : [...steps].sort((a, b) => a.order - b.order)));
      },
    };
  });
  return (
    <TourContext value={tour}>
      <View
        ref={screen}
        collapsable={false}
        // Android's reader would go on with what lies behind the tour.
        importantForAccessibility={running.length > 0 ? "no-hide-descendants" : "auto"}
        style={styles.screen}
      >
        {children}
      </View>
      {running.length > 0 && (
        <TourOverlay steps={running} screen={screen} scroll={scroll} onEnd={() => setRunning([])} />
      )}
    </TourContext>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
