import { expect, it } from 'vitest';
import type { AddressRecord, BoxSize, ShippingMethod } from '#/core/records';
import {
  initialState,
  ShippingOptionsActions as Actions,
  shippingOptionsReducer,
} from './shipping-options-slice';

const [address, boxSize, method] = [
  { id: 'a' } as AddressRecord,
  { id: 'b' } as BoxSize,
  { id: 'm' } as ShippingMethod,
];
const after = (...actions: { type: string }[]) =>
  actions.reduce<ReturnType<typeof shippingOptionsReducer>>(shippingOptionsReducer, initialState);
const filled = [
  Actions.pickupAddress(address),
  Actions.chooseBoxSize(boxSize),
  Actions.shippingType(method),
  Actions.salePrice(12),
  Actions.minimumListingPriceSuccess(3),
  Actions.freeShipping(),
  Actions.showRatePopUp(true),
];

it('keeps the request for a review when a listing ends, and nothing else', () => {
  expect(after(...filled, Actions.clearSellingForm())).toEqual({ ...initialState, isRatePopUpShowing: true });
});

it('keeps the address of a stored item and that of a new one apart', () => {
  const shop = { id: 'shop' } as AddressRecord;
  const both = [...filled, Actions.editPickupAddress(shop)];
  expect(after(...both, Actions.clearEditForm())).toEqual(after(...filled));
  expect(after(...both, Actions.clearSellingForm())).toMatchObject({
    editAddress: shop,
    pickupAddress: null,
  });
  // Another one has been chosen while the first was on its way.
  expect(after(...both, Actions.clearPickupAddress(address)).editAddress).toBe(shop);
});

it('shows a failed submission until the next one starts', () => {
  const failed = [
    Actions.submitSellingForm(),
    Actions.submitSellingFormFail(['No photo']),
    Actions.hideSuccessModal(),
  ];
  expect(after(...failed)).toMatchObject({
    successModal: false,
    failedTrigger: true,
    submitErrorMessage: ['No photo'],
  });
  expect(after(...failed, Actions.submitSellingForm())).toMatchObject({
    isLoading: true,
    submitErrorMessage: null,
  });
});

it('ends the loader of a submission with the submission, and not with an answer that the step still awaited', () => {
  const late = [
    Actions.fetchShippingMethodsSuccess([method]),
    Actions.fetchShippingMethodsFail(),
    Actions.fetchBoxSizesSuccess([boxSize]),
    Actions.comissionRate(12),
    Actions.pickupAddress(address),
    Actions.salePrice(''),
  ];
  for (const answer of late) {
    expect(after(Actions.submitSellingForm(), answer).isLoading).toBe(true);
    expect(after(Actions.fetchShippingMethods(), answer).isLoading).toBe(false);
  }
  const ended = [Actions.submitSellingForm(), ...late, Actions.submitSellingFormFail(['No photo'])];
  expect(after(...ended, Actions.fetchShippingMethods()).isLoading).toBe(false);
});
