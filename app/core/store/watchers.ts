import { pickedFilesWatcher } from '#/device/picked-files-workflows';
import { addAddressSagaWatcher } from '#/features/account/state/add-address-workflows';
import { mapRootSagaWatcher } from '#/features/account/state/address-map-workflows';
import { closeAccountRootWacher } from '#/features/account/state/close-account-workflows';
import {
  contactUsDetailRootSagaWatcher,
  contactUsListRootSagaWatcher,
  contactUsRootSagaWatcher,
  guestContactUsRootSagaWatcher,
} from '#/features/account/state/contact-us-workflows';
import { myAddressSagaWatcher } from '#/features/account/state/my-addresses-workflows';
import { settingsRootSagaWatcher } from '#/features/account/state/settings-workflows';
import { forgetPasswordSagaWatcher } from '#/features/auth/state/forget-password-workflows';
import { loginRootWacher } from '#/features/auth/state/login-workflows';
import { oAuthRootWacher } from '#/features/auth/state/oauth-workflows';
import { signupRootSagaWatcher } from '#/features/auth/state/signup-workflows';
import { checkoutRootSagaWatcher } from '#/features/checkout/state/checkout-workflows';
import { availableCouponSagaWatcher, couponSagaWatcher } from '#/features/checkout/state/coupon-workflows';
import { myPurchasesRootSagaWatcher } from '#/features/purchases/state/my-purchases-workflows';
import { orderDetailRootSagaWatcher } from '#/features/purchases/state/order-detail-workflows';
import { returnRefundDetailRootSagaWatcher } from '#/features/purchases/state/return-refund-detail-workflows';
import { returnRequestRootSagaWatcher } from '#/features/purchases/state/return-request-workflows';
import {
  homeRatingSagaWatcher,
  sellerFeedbackRootSagaWatcher,
} from '#/features/purchases/state/seller-feedback-workflows';
import { myDraftsSagaWatcher } from '#/features/my-items/state/my-drafts-workflows';
import { myItemsSoldSagaWatcher } from '#/features/my-items/state/my-items-sold-workflows';
import { myItemsSagaWatcher } from '#/features/my-items/state/my-items-workflows';
import { myListItemsSagaWatcher } from '#/features/my-items/state/my-list-items-workflows';
import { orderDetailsRootSagaWatcher } from '#/features/my-items/state/order-details-workflows';
import { promoteRootSagaWatcher } from '#/features/my-items/state/promote-workflows';
import { badgesRootSagaWatcher } from '#/features/profile/state/badges-workflows';
import { changePasswordRootWacher } from '#/features/profile/state/change-password-workflows';
import { editProfileRootSagaWatcher } from '#/features/profile/state/edit-profile-workflows';
import { followRootSagaWatcher } from '#/features/profile/state/follow-workflows';
import { profileRootSagaWatcher } from '#/features/profile/state/profile-workflows';
import { ConditionSagaWatcher } from '#/features/sell/state/condition-workflows';
import { sellSagaRootWatcher } from '#/features/sell/state/edit-media-workflows';
import { editSpecsWatcher } from '#/features/sell/state/edit-specs-workflows';
import { editTermsWatcher } from '#/features/sell/state/edit-terms-workflows';
import { FirstTimeSellSagaWatcher } from '#/features/sell/state/first-time-sell-workflows';
import { itemNameRootWatcher } from '#/features/sell/state/item-name-workflows';
import { itemSpecsWatcher } from '#/features/sell/state/item-specs-workflows';
import { marketplaceAnswersWatcher } from '#/features/sell/state/marketplace-answers-workflows';
import { sellSelectCategoryRootWatcher } from '#/features/sell/state/sell-select-category-workflows';
import { shippingOptionWatcher } from '#/features/sell/state/shipping-options-workflows';
import { rootSellSagaWatcher } from '#/features/sell/state/submission-workflows';
import { walletAddBankAccountSagaWatcher } from '#/features/wallet/state/add-bank-account-workflows';
import { walletKycRootSagaWatcher } from '#/features/wallet/state/kyc-workflows';
import { walletPaymentAccountsSagaWatcher } from '#/features/wallet/state/payment-accounts-workflows';
import { walletHistoryRootSagaWatcher } from '#/features/wallet/state/wallet-history-workflows';
import { walletWithdrawalRootSagaWatcher } from '#/features/wallet/state/wallet-withdrawal-workflows';
import { walletRootSagaWatcher } from '#/features/wallet/state/wallet-workflows';
import type { Watcher } from './run-watchers';

/**
 * The watchers of every feature. A new one joins here and needs nothing else: the script comes a moment after the first
 * screen, and the watchers then get all actions since the launch, so that nothing is lost.
 */
export const laterWatchers: Watcher[] = [
  oAuthRootWacher,
  loginRootWacher,
  forgetPasswordSagaWatcher,
  signupRootSagaWatcher,
  settingsRootSagaWatcher,
  closeAccountRootWacher,
  myAddressSagaWatcher,
  addAddressSagaWatcher,
  mapRootSagaWatcher,
  contactUsListRootSagaWatcher,
  contactUsRootSagaWatcher,
  contactUsDetailRootSagaWatcher,
  guestContactUsRootSagaWatcher,
  myItemsSagaWatcher,
  myDraftsSagaWatcher,
  myListItemsSagaWatcher,
  myItemsSoldSagaWatcher,
  promoteRootSagaWatcher,
  orderDetailsRootSagaWatcher,
  FirstTimeSellSagaWatcher,
  sellSelectCategoryRootWatcher,
  itemSpecsWatcher,
  marketplaceAnswersWatcher,
  ConditionSagaWatcher,
  itemNameRootWatcher,
  shippingOptionWatcher,
  rootSellSagaWatcher,
  editTermsWatcher,
  editSpecsWatcher,
  sellSagaRootWatcher,
  walletRootSagaWatcher,
  walletHistoryRootSagaWatcher,
  walletWithdrawalRootSagaWatcher,
  walletPaymentAccountsSagaWatcher,
  walletAddBankAccountSagaWatcher,
  walletKycRootSagaWatcher,
  checkoutRootSagaWatcher,
  couponSagaWatcher,
  availableCouponSagaWatcher,
  myPurchasesRootSagaWatcher,
  orderDetailRootSagaWatcher,
  returnRefundDetailRootSagaWatcher,
  returnRequestRootSagaWatcher,
  sellerFeedbackRootSagaWatcher,
  homeRatingSagaWatcher,
  profileRootSagaWatcher,
  editProfileRootSagaWatcher,
  changePasswordRootWacher,
  followRootSagaWatcher,
  badgesRootSagaWatcher,
  pickedFilesWatcher,
];
