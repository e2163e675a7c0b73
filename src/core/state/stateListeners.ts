import { createListenerMiddleware } from "@reduxjs/toolkit";
import { listenToMasterData } from "./masterDataListeners";
import { listenToMisFavoritos } from "./misFavoritosListeners";
import type { RootState } from "./rootReducer";
import { listenToUser } from "./userListeners";

const { startListening, middleware } = createListenerMiddleware<RootState>();

/** For features and the shell, to say what else follows an action. */
export const startAppListening = startListening;

for (const listen of [listenToMasterData, listenToMisFavoritos, listenToUser]) listen(startListening);

/** What actions do outside the state. Listeners run, or at least begin, before `dispatch` returns. */
export const stateListeners = middleware;
