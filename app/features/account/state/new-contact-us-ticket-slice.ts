import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { NewTicketRequest, OrderRecord, SupportTopic } from '#/core/records';

/** A ticket that is being written. The order and the last refusal stay from one visit of the form to the next. */
export interface NewContactUsTicketState {
  apiErrorMessage: string | null;
  /** The ticket is on its way. */
  isLoading: boolean;
  /** The topics of the guests' form are on their way. */
  isLoadingTwo: boolean;
  topics: SupportTopic[];
  selectedOrder: OrderRecord | null;
}

export const initialState: NewContactUsTicketState = {
  apiErrorMessage: null,
  isLoading: false,
  isLoadingTwo: false,
  topics: [],
  selectedOrder: null,
};

export const { Creators: ContactUsRequestActions, Types: ContactUsRequestTypes } = createActions({
  submitContactUsRequest: (data: NewTicketRequest) => ({ data }),
  requestCustomerSupportTopic: () => ({}),
  setTopicList: (data: SupportTopic[]) => ({ data }),
  setSelectedOrder: (data: OrderRecord | null) => ({ data }),
  setErrorMessage: (errorMessage?: string) => ({ errorMessage }),
  newContactUsSubmitted: () => ({}),
});

export const newContactUsTicketReducer = createReducer(initialState, ContactUsRequestActions, {
  submitContactUsRequest: () => ({ isLoading: true, apiErrorMessage: null }),
  requestCustomerSupportTopic: () => ({ isLoadingTwo: true }),
  setTopicList: (_, { data }) => ({ topics: data, isLoadingTwo: false }),
  setSelectedOrder: (_, { data }) => ({ selectedOrder: data }),
  setErrorMessage: (_, { errorMessage }) => ({
    apiErrorMessage: errorMessage ?? null,
    isLoading: false,
    isLoadingTwo: false,
  }),
  newContactUsSubmitted: () => ({ apiErrorMessage: null, isLoading: false, selectedOrder: null }),
});
