/** The steps of selling, for the stack that holds them. They come in one script. */
export { default as ConditionScreen } from './condition-screen';
export { default as FirstTimeSellScreen } from './first-time-sell-screen';
export { default as ItemNameScreen } from './item-name-screen';
export { default as ItemSpecsScreen } from './item-specs-screen';
export { default as PickupAddressScreen } from './pickup-address-screen';
export { default as SellSelectCategoryScreen } from './sell-select-category-screen';
export { default as ShippingOptionsScreen } from './shipping-options-screen';
export { default as UploadItemAssetScreen } from './upload-item-asset-screen';
