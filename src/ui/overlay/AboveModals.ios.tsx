import type { ReactNode } from "react";
import { FullWindowOverlay } from "react-native-screens";

/** Draws its children above open modals, which iOS shows in front of the root. */
export function AboveModals({ children }: { children: ReactNode }) {
  return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>;
}
