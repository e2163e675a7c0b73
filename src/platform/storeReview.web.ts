export const isReviewAvailable = async (): Promise<boolean> => false;

export const requestStoreReview = async (): Promise<void> => {};
