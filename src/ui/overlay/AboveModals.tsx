import type { ReactNode } from "react";

/** Draws its children above open modals. Only iOS needs a window of its own for that. */
export function AboveModals({ children }: { children: ReactNode }) {
  return children;
}
