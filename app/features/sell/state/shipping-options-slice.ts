import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { stepLoader } from '#/core/base/step-loader';
import type { AddressRecord, BoxSize, Id, PriceBreakdown, ShippingMethod } from '#/core/records';

/** How a stored item ships, as its page shows it beside the price. */
export interface ItemShipping {
  boxSizeId?: Id;
  shippingMethodId?: Id;
  currency?: string;
  pickupAddress?: AddressRecord | null;
}

/**
 * The last step of a new listing: how the item ships and what it costs, and the sheet that tells how sending it went.
 * Whatever concerns a stored item is called "edit".
 */
export interface ShippingOptionsState {
  shippingMethods: ShippingMethod[];
  /** The marketplace delivers nothing from the seller's country. */
  hasNoMethods: boolean;
  shipMethod: ShippingMethod | null;
  /** The buyer pays no delivery. This flag and the next one go into every draft as a pair. */
  freeShipping: boolean;
  shippingByVarkoo: boolean;
  pickupAddress: AddressRecord | null;
  boxSizes: BoxSize[];
  areBoxSizesLoading: boolean;
  boxSize: BoxSize | null;
  comission: number;
  /** An empty text stands for an amount that nobody has typed. */
  originalPrice: number | '';
  salePrice: number | '';
  deliveryCharges: number;
  /** Nobody knows whether the parcel can be delivered: the marketplace didn't say. */
  hasDeliveryFailed: boolean;
  pricingIsLoading: boolean;
  minimumListingPrice: number;
  isMinimumListingFail: boolean;
  /** The price that was sent for calculation last. */
  patchPrice: number;
  isPatchCalling: boolean;
  /** The last calculation; only the typed price while one is under way. */
  patchPriceData: Partial<PriceBreakdown>;
  isLoading: boolean;
  errorMessage: string | null;
  successModal: boolean;
  failedTrigger: boolean;
  submitErrorMessage: string[] | null;
  /** The sheet belongs to a draft, not to a submission. */
  isDraft: boolean;
  editLoading: boolean;
  editErrorMessage: string | null;
  /** Chosen for the stored item whose price step is open, and not saved yet. */
  editAddress: AddressRecord | null;
  /** A listing went out: the home screen is to ask for a review in the store. */
  isRatePopUpShowing: boolean;
}

export const initialState: ShippingOptionsState = {
  shippingMethods: [],
  hasNoMethods: false,
  shipMethod: null,
  freeShipping: false,
  shippingByVarkoo: true,
  pickupAddress: null,
  boxSizes: [],
  areBoxSizesLoading: false,
  boxSize: null,
  comission: 0,
  originalPrice: 0,
  salePrice: 0,
  deliveryCharges: 0,
  hasDeliveryFailed: false,
  pricingIsLoading: false,
  minimumListingPrice: 0,
  isMinimumListingFail: false,
  patchPrice: 0,
  isPatchCalling: false,
  patchPriceData: {},
  isLoading: false,
  errorMessage: null,
  successModal: false,
  failedTrigger: false,
  submitErrorMessage: null,
  isDraft: false,
  editLoading: false,
  editErrorMessage: null,
  editAddress: null,
  isRatePopUpShowing: false,
};

export const { Creators: ShippingOptionsActions, Types: ShippingOptionsTypes } = createActions({
  fetchShippingMethods: () => ({}),
  fetchShippingMethodsSuccess: (shippingData: ShippingMethod[]) => ({ shippingData }),
  fetchShippingMethodsFail: (errorMessage?: string) => ({ errorMessage }),
  shippingType: (shippingType: ShippingMethod | null) => ({ shippingType }),
  freeShipping: () => ({}),
  shippingVarkoo: () => ({}),
  pickupAddress: (address: AddressRecord) => ({ address }),
  editPickupAddress: (address: AddressRecord) => ({ address }),
  /** This address has been saved, or refused. Another one may have been chosen since. */
  clearPickupAddress: (address: AddressRecord) => ({ address }),
  fetchBoxSize: () => ({}),
  fetchBoxSizesSuccess: (boxSizes: BoxSize[]) => ({ boxSizes }),
  fetchBoxSizesFail: () => ({}),
  chooseBoxSize: (boxSize: BoxSize) => ({ boxSize }),
  resetAddressAndBoxSize: () => ({}),
  fetchRate: () => ({}),
  comissionRate: (rate: number) => ({ rate }),
  setOriginalPrice: (price: number | '') => ({ price }),
  salePrice: (salePrice: number | '') => ({ salePrice }),
  fetchDeliveryCharges: (
    pickupAddress: AddressRecord | null | undefined,
    shipMethod: ShippingMethod | null,
    boxSize: BoxSize | null,
  ) => ({ pickupAddress, shipMethod, boxSize }),
  deliveryCharges: (deliveryCharges: number) => ({ deliveryCharges }),
  deliveryChargesFail: () => ({}),
  fetchMinimumPrice: () => ({}),
  minimumListingPriceSuccess: (price: number) => ({ price }),
  minimumListingPriceFail: () => ({}),
  pricePatchCall: (salePrice: number) => ({ salePrice }),
  pricePatchCallSuccess: (data: PriceBreakdown) => ({ data }),
  pricePatchCallError: () => ({}),
  editDraftedPrice: (salePrice: number, shipping: ItemShipping) => ({ salePrice, shipping }),
  editListedPrice: (salePrice: number, shipping: ItemShipping) => ({ salePrice, shipping }),
  editPriceSuccess: () => ({}),
  editPriceFail: (errorMessage?: string) => ({ errorMessage }),
  editDraftPickupAddress: (editAddress: AddressRecord) => ({ editAddress }),
  editListedPickupAddress: (editAddress: AddressRecord) => ({ editAddress }),
  editPickupAddressSuccess: () => ({}),
  editPickupAddressFail: () => ({}),
  submitSellingForm: () => ({}),
  submitSellingFormSuccess: () => ({}),
  submitSellingFormFail: (errorMessage: string[]) => ({ errorMessage }),
  finishSellingForm: () => ({}),
  hideSuccessModal: () => ({}),
  /** Takes the price that the step shows where the marketplace hasn't calculated with it yet. */
  exitShippingOptions: (price?: number) => ({ price }),
  showSuccessModalShipping: () => ({}),
  hideSuccessModalShipping: () => ({}),
  clearSellingForm: () => ({}),
  clearEditForm: () => ({}),
  showRatePopUp: (data: boolean) => ({ data }),
});

const loaded = { isLoading: false };
const arrived = (state: ShippingOptionsState) => stepLoader(state, false);
/** The sheet tells of a new attempt, whatever became of the one before. */
const attempt = { isLoading: true, successModal: true, failedTrigger: false, submitErrorMessage: null };
const editing = () => ({ editLoading: true, editErrorMessage: null });
const editEnded = () => ({ editLoading: false, editErrorMessage: null });

export const shippingOptionsReducer = createReducer(initialState, ShippingOptionsActions, {
  fetchShippingMethods: (state) => stepLoader(state, true),
  fetchShippingMethodsSuccess: (state, { shippingData }) => ({
    ...arrived(state),
    shippingMethods: shippingData,
    hasNoMethods: shippingData.length === 0,
    errorMessage: null,
  }),
  // Without a server's text, a key of "validation": the step offers another try wherever there is one.
  fetchShippingMethodsFail: (state, { errorMessage = 'error' }) => ({ ...arrived(state), errorMessage }),
  shippingType: (_, { shippingType }) => ({ shipMethod: shippingType }),
  freeShipping: (state) => ({ ...arrived(state), freeShipping: true, shippingByVarkoo: false }),
  shippingVarkoo: (state) => ({ ...arrived(state), freeShipping: false, shippingByVarkoo: true }),
  pickupAddress: (state, { address }) => ({ ...arrived(state), pickupAddress: address }),
  editPickupAddress: (_, { address }) => ({ editAddress: address }),
  clearPickupAddress: ({ editAddress }, { address }) => ({
    editAddress: editAddress?.id === address.id ? null : editAddress,
  }),
  fetchBoxSize: () => ({ areBoxSizesLoading: true }),
  fetchBoxSizesSuccess: (state, { boxSizes }) => ({
    ...arrived(state),
    boxSizes,
    areBoxSizesLoading: false,
  }),
  fetchBoxSizesFail: () => ({ areBoxSizesLoading: false }),
  chooseBoxSize: (state, { boxSize }) => ({ ...arrived(state), boxSize }),
  resetAddressAndBoxSize: () => ({ boxSize: null }),
  comissionRate: (state, { rate }) => ({ ...arrived(state), comission: rate }),
  setOriginalPrice: (_, { price }) => ({ originalPrice: price }),
  salePrice: (state, { salePrice }) => ({ ...arrived(state), salePrice }),
  fetchDeliveryCharges: () => ({ pricingIsLoading: true, hasDeliveryFailed: false }),
  deliveryCharges: (_, { deliveryCharges }) => ({ pricingIsLoading: false, deliveryCharges }),
  deliveryChargesFail: () => ({ pricingIsLoading: false, deliveryCharges: 0, hasDeliveryFailed: true }),
  fetchMinimumPrice: () => ({ isMinimumListingFail: false }),
  minimumListingPriceSuccess: (_, { price }) => ({ isMinimumListingFail: false, minimumListingPrice: price }),
  minimumListingPriceFail: () => ({ isMinimumListingFail: true }),
  pricePatchCall: (_, { salePrice }) => ({
    patchPrice: salePrice,
    isPatchCalling: true,
    patchPriceData: { salePrice },
  }),
  pricePatchCallSuccess: (_, { data }) => ({ isPatchCalling: false, patchPriceData: data }),
  pricePatchCallError: () => ({ isPatchCalling: false }),
  editDraftedPrice: editing,
  editListedPrice: editing,
  editPriceSuccess: editEnded,
  editPriceFail: (_, { errorMessage }) => ({ editLoading: false, editErrorMessage: errorMessage ?? null }),
  editDraftPickupAddress: editing,
  editListedPickupAddress: editing,
  editPickupAddressSuccess: editEnded,
  editPickupAddressFail: editEnded,
  submitSellingForm: () => ({ ...attempt, isDraft: false }),
  submitSellingFormSuccess: () => ({ ...loaded, successModal: true, failedTrigger: false }),
  submitSellingFormFail: (_, { errorMessage }) => ({
    ...loaded,
    failedTrigger: true,
    submitErrorMessage: errorMessage,
  }),
  finishSellingForm: () => ({ ...loaded, successModal: false, failedTrigger: false }),
  hideSuccessModal: () => ({ ...loaded, successModal: false }),
  showSuccessModalShipping: () => ({ ...attempt, isDraft: true }),
  hideSuccessModalShipping: () => loaded,
  clearSellingForm: ({ isRatePopUpShowing, editLoading, editErrorMessage, editAddress }) => ({
    ...initialState,
    isRatePopUpShowing,
    editLoading,
    editErrorMessage,
    editAddress,
  }),
  clearEditForm: () => ({ editLoading: false, editErrorMessage: null, editAddress: null }),
  showRatePopUp: (_, { data }) => ({ isRatePopUpShowing: data }),
});
