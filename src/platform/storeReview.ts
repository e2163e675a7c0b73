import { isAvailableAsync, requestReview } from "expo-store-review";

export const isReviewAvailable = (): Promise<boolean> => isAvailableAsync();

/** Asks for a rating in the app itself; the system decides whether it shows the question. */
export const requestStoreReview = (): Promise<void> => requestReview();
