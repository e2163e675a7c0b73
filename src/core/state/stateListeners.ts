import { createListenerMiddleware } from "@reduxjs/toolkit";
import { listenToBooking } from "./bookingListeners";
import { listenToMasterData } from "./masterDataListeners";
import { listenToMisFavoritos } from "./misFavoritosListeners";
import type { RootState } from "./rootReducer";
import { listenToUser } from "./userListeners";

const { startListening, middleware } = createListenerMiddleware<RootState>();

for (const listen of [listenToBooking, listenToMasterData, listenToMisFavoritos, listenToUser]) listen(startListening);

/** What actions do outside the state: it has happened, or begun, when `dispatch` returns. */
export const stateListeners = middleware;
