import { useEffect, useState } from 'react';
import { storageRead, storageWrite } from '#/core/base/storage';

const key = 'appVisitCount';
const ratingVisit = 3;

async function countVisit() {
  const before = await storageRead<unknown>(key);
  const count = (typeof before === 'number' && before > 0 ? before : 0) + 1;
  await storageWrite(key, count);
  return count;
}

/** Counts the visits of the home screen; the third one asks for a rating of the app. */
export function useAppVisitCount() {
  const [isAppRatingModalVisible, setIsAppRatingModalVisible] = useState(false);
  useEffect(() => {
    void countVisit().then((count) => {
      if (count === ratingVisit) setIsAppRatingModalVisible(true);
    });
  }, []);
  return { isAppRatingModalVisible, setIsAppRatingModalVisible };
}
