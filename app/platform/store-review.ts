import { hasAction, requestReview } from 'expo-store-review';

/** The system's own review prompt. */
export const storeReview = { isAvailable: hasAction, request: requestReview };
