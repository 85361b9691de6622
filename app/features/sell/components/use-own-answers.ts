import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { useInFront } from '#/components/use-in-front';
import type { StoreState } from '#/core/base/selectors';
import { isInFront } from '#/core/navigation/in-front';
import { navigationRef } from '#/core/navigation/navigation-service';
import { selectUserProfile } from '#/core/session/root-selectors';
import { restored } from '#/core/store/snapshot';

const profileOf = selectUserProfile();
const userOf = (state: StoreState) => profileOf(state)?.id;

/** What sellers answer in the steps of the flow, by slice. Everything else in these slices belongs to the moment. */
const answers: Record<string, string[]> = {
  sellSelectCategory: ['categoryId'],
  itemSpecs: ['selectedBrand', 'otherBrandSelected', 'genericBrandName', 'specs', 'selectedSpecsArr'],
  condition: ['selectedCondition'],
  itemName: [
    'itemInfo',
    'authFiles',
    'quantity',
    'boxAvailable',
    'acceptReturn',
    'acceptOffer',
    'warranty',
    'warrantyNote',
  ],
  shippingOptions: ['shipMethod', 'boxSize', 'pickupAddress'],
};

/**
 * Stored items are edited in the same slices. A push can lead there while a new item is half written, which would then go
 * out under the name of the other: once the flow is in front again, it gets its own answers back.
 */
export function useOwnAnswers() {
  const store = useStore<StoreState>();
  const isFlowInFront = useInFront();
  const own = useRef<StoreState>(undefined);
  useEffect(() => {
    if (isFlowInFront) {
      const [before, now] = [own.current, store.getState()];
      own.current = undefined;
      // Somebody else can have signed in meanwhile.
      if (before && userOf(before) === userOf(now)) store.dispatch(restored(withAnswersOf(before, now)));
      return;
    }
    const before = store.getState();
    return navigationRef.addListener('state', () => {
      if (isInFront('EditItem')) own.current = before;
    });
  }, [isFlowInFront, store]);
}

/** A slice that was not there before begins anew. */
function withAnswersOf(before: StoreState, now: StoreState) {
  const slices = Object.entries(answers).map(([key, fields]) => {
    const own = Object.entries((before[key] as object | undefined) ?? {});
    const answered = Object.fromEntries(own.filter(([name]) => fields.includes(name)));
    return [key, before[key] ? { ...(now[key] as object), ...answered } : undefined];
  });
  return Object.fromEntries(slices);
}
