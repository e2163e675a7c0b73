import { createListenerMiddleware } from "@reduxjs/toolkit";
import { listenToMasterData } from "./masterDataListeners";
import { listenToMisFavoritos } from "./misFavoritosListeners";
import type { RootState } from "./rootReducer";
import { listenToUser } from "./userListeners";

const { startListening, middleware } = createListenerMiddleware<RootState>();

/** For what follows an action in the features above. */
export const startAppListening = startListening;

for (const listen of [listenToMasterData, listenToMisFavoritos, listenToUser]) listen(startListening);

/** What actions do outside the state: it has happened, or begun, when `dispatch` returns. */
export const stateListeners = middleware;
