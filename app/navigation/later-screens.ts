/**
 * Every screen but the first ones, in one script that loads when the user opens the first of them. Adding an
 * `import()` of a single screen elsewhere would not make it lighter: the bundler moves whatever two such scripts
 * share into the script that every start must load.
 */
export { default as EmailNotificationsScreen } from '#/features/account/screens/notifications/email-notifications-screen';
export { default as NotificationListScreen } from '#/features/account/screens/notifications/notification-list-screen';
export { default as PushNotificationsScreen } from '#/features/account/screens/notifications/push-notifications-screen';
export { SettingUpModal } from '#/features/auth/components/setting-up-modal';
export { default as AuthStack } from '#/features/auth/screens/auth-stack';
export { default as OAuthRegisterScreen } from '#/features/auth/screens/oauth-register-screen';
export { default as OtpScreen } from '#/features/auth/screens/otp-screen';
export { default as SignUpScreen } from '#/features/auth/screens/sign-up-screen';
export { default as EmptyScreen } from './screens/empty-screen';
