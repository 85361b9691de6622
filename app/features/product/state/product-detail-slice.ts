import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, type MessageState } from '#/core/base/slice-message';
import type { Id, PickedMedia, ProductRecord } from '#/core/records';

export interface ProductReport {
  userId: Id;
  productId: Id;
  reason: string;
  comment: string;
  attachments: PickedMedia[];
}

export interface ProductDetailState extends MessageState {
  /** A product is being loaded, or a report is being sent. */
  isLoading: boolean;
  /** One of the two strips is being loaded. */
  isLoadingTwo: boolean;
  errorMessage: string | null;
  sellerProductList: ProductRecord[];
  relatedProductList: ProductRecord[];
  /** The products of the open product pages. The last one is on screen. */
  productDetailStack: ProductRecord[];
  pauseVideo: boolean;
  /**
   * What the user has reported on the page in front, until the marketplace takes it. After a refusal the sheet shows it
   * again.
   */
  unsentReport: ProductReport | null;
}

/** What the user reads once the marketplace has taken a report, a key of "product". */
export const reported = 'you_have_reported_the_product';

export const initialState: ProductDetailState = {
  isLoading: false,
  isLoadingTwo: false,
  errorMessage: null,
  sellerProductList: [],
  relatedProductList: [],
  ...noMessage,
  productDetailStack: [],
  pauseVideo: true,
  unsentReport: null,
};

export const { Creators: ProductDetailActions, Types: ProductDetailTypes } = createActions({
  productDetailListRequest: (productId: Id) => ({ productId }),
  productDetailListSuccess: (data: ProductRecord) => ({ data }),
  productDetailLocalPush: (data: ProductRecord) => ({ data }),
  /** Brings an open page up to date: its product may have been sold meanwhile. */
  productDetailRefresh: (productId: Id) => ({ productId }),
  productDetailRefreshSuccess: (data: ProductRecord) => ({ data }),
  productDetailsPop: () => ({}),
  /** A page was left before its product was there. */
  productDetailListCancel: () => ({}),
  productDetailRequestFail: (errorMessage?: string, showMessage?: boolean) => ({ errorMessage, showMessage }),
  productBySellerRequest: (sellerId: Id) => ({ sellerId }),
  productBySellerRequestSuccess: (data: ProductRecord[]) => ({ data }),
  relatedProductRequest: (productId: Id) => ({ productId }),
  relatedProductRequestSuccess: (data: ProductRecord[]) => ({ data }),
  reportProductRequest: (
    userId: Id,
    productId: Id,
    reason: string,
    comment: string,
    attachments: PickedMedia[],
  ) => ({ userId, productId, reason, comment, attachments }),
  reportProductRequestSuccess: () => ({}),
  resetMessage: () => ({}),
  pausingVideo: (videoState: boolean) => ({ videoState }),
});

/** A page starts without the strips of the one below it, which would pass for its own. */
const push = ({ productDetailStack }: ProductDetailState, { data }: { data: ProductRecord }) => ({
  isLoading: false,
  isLoadingTwo: false,
  sellerProductList: [],
  relatedProductList: [],
  productDetailStack: [...productDetailStack, data],
  unsentReport: null,
});

/** A strip never offers the product that is on screen. */
const othersThanShown = ({ productDetailStack }: ProductDetailState, data: ProductRecord[]) => {
  const shown = productDetailStack.at(-1);
  return data.filter(({ id }) => id !== shown?.id);
};

export const productDetailReducer = createReducer(initialState, ProductDetailActions, {
  productDetailListRequest: () => ({ isLoading: true, unsentReport: null }),
  productDetailListSuccess: push,
  productDetailLocalPush: push,
  productDetailRefreshSuccess: ({ productDetailStack }, { data }) => ({
    productDetailStack: productDetailStack.map((product) => (product.id === data.id ? data : product)),
  }),
  productDetailsPop: ({ productDetailStack, pauseVideo }) => ({
    ...initialState,
    productDetailStack: productDetailStack.slice(0, -1),
    pauseVideo,
  }),
  productDetailListCancel: () => ({
    isLoading: false,
    errorMessage: null,
    ...noMessage,
  }),
  productDetailRequestFail: (_, { errorMessage = null, showMessage }) => ({
    isLoading: false,
    isLoadingTwo: false,
    errorMessage,
    message: showMessage ? errorMessage : null,
  }),
  productBySellerRequest: () => ({ isLoadingTwo: true }),
  productBySellerRequestSuccess: (state, { data }) => ({
    isLoadingTwo: false,
    sellerProductList: othersThanShown(state, data),
  }),
  relatedProductRequest: () => ({ isLoadingTwo: true }),
  relatedProductRequestSuccess: (state, { data }) => ({
    isLoadingTwo: false,
    relatedProductList: othersThanShown(state, data),
  }),
  reportProductRequest: (_, { userId, productId, reason, comment, attachments }) => ({
    isLoading: true,
    unsentReport: { userId, productId, reason, comment, attachments },
  }),
  reportProductRequestSuccess: () => ({
    unsentReport: null,
    isLoading: false,
    message: reported,
    messageType: 'Success',
  }),
  resetMessage,
  pausingVideo: (_, { videoState }) => ({ pauseVideo: videoState }),
});
