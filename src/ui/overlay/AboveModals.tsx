import type { ReactNode } from "react";

/** Keeps what the root draws last above open modals; only iOS needs a window of its own for it. */
export function AboveModals({ children }: { children: ReactNode }) {
  return children;
}
