/** The screens of a seller's items and orders, for the stack that holds them. They come in one script. */
export { default as DraftItemScreen } from './draft-item-screen';
export { default as InvoiceWebView } from './invoice-web-view';
export { default as MyItemsMainScreen } from './my-items-main-screen';
export { default as OrderDetailsScreen } from './order-details-screen';
export { default as PromoteScreen } from './promote-screen';
export { default as ReturnScreen } from './return-screen';
