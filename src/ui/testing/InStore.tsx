import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { AppStore } from "#/core/state/AppStore";

/** The app's state around what a test draws, given as `wrapper`. */
export const InStore = ({ children }: PropsWithChildren) => <Provider store={AppStore}>{children}</Provider>;
