import { useEffect, useState } from 'react';
import { storeReview } from '#/platform/store-review';

/** The system decides whether its review prompt really shows, and tells nobody. */
const requestAppReview = () => void storeReview.request().catch(() => undefined);

export function useInAppRating() {
  const [isRatingAvailable, setIsRatingAvailable] = useState(false);
  useEffect(() => {
    void storeReview.isAvailable().then(setIsRatingAvailable, () => undefined);
  }, []);
  return { isRatingAvailable, requestAppReview };
}
