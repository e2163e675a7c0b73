import type { ReactNode } from "react";
import { FullWindowOverlay } from "react-native-screens";

/** Keeps what the root draws last above open modals, which iOS shows in front of the root. */
export function AboveModals({ children }: { children: ReactNode }) {
  return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>;
}
