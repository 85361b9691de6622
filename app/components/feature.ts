/** Components that make up screens: forms, sections and modals of the features. */
export { CustomErrorMessage as ErrorScreen } from './error-screen';
export { ImagePickerModal } from './image-picker-modal';
export { InfoModal } from './info-modal';
export { StoryScreen } from './story-screen';
export {
  NotificationKindList as EmailNotificationList,
  NotificationKindList as PushNotificationList,
} from '#/features/account/components/notifications/notification-kind-list';
export { AccountSettingUpForm } from '#/features/auth/components/account-setting-up-form';
export { PhoneRegister as PhoneRegisterForm } from '#/features/auth/components/phone-register-form';
export { SettingUpModal } from '#/features/auth/components/setting-up-modal';
export { LoginForm } from '#/features/auth/components/login-form';
export { AppRatingModal } from '#/features/browse/components/app-rating-modal';
export { HomeRateSeller } from '#/features/browse/components/home-rate-seller';
