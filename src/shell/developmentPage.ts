import type { ComponentType } from "react";

/** Phones always open the app. */
export const DevelopmentPage: ComponentType | undefined = undefined;
