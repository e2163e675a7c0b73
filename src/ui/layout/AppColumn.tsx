import type { ReactNode } from "react";

/** A phone or tablet gives the app its whole screen. */
export const AppColumn = ({ children }: { children: ReactNode }) => children;
