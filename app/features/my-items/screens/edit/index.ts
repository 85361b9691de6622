/** The page of a stored item and the steps that change it, for the stack that holds them. */
export { default as EditCategoryScreen } from './edit-category-screen';
export { default as EditConditionScreen } from './edit-condition-screen';
export { default as EditImagesScreen } from './edit-images-screen';
export { default as EditItemInfoScreen } from './edit-item-info-screen';
export { default as EditPickUpAddressScreen } from './edit-pickup-address-screen';
export { default as EditShippingScreen } from './edit-shipping-screen';
export { default as EditSpecsScreen } from './edit-specs-screen';
export { default as MainEditScreen } from './main-edit-screen';
