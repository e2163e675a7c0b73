import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { AppStore } from "#/core/state/AppStore";

/** Provides the app's state to what a test renders. Pass it as `wrapper`. */
export const InStore = ({ children }: PropsWithChildren) => <Provider store={AppStore}>{children}</Provider>;
