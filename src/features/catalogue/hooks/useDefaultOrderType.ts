import { useAppSelector } from "#/core/state/AppStore";

/** The id of the sort order in which the member wants product lists. */
export const useDefaultOrderType = () => useAppSelector((state) => state.OrderTypeReducer.id);
