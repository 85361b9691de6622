/**
 * The app's hooks, by the names that screens use. A module is evaluated when its hook is first called, so it must do
 * nothing on import. Below the screens, import the module itself.
 */
export { useCheckBoxGroup, useRadioButton } from '#/components/selection-hooks';
export { useYup } from '#/core/validation/use-yup';
export { useAdjust } from './attribution';
export { useFireAnalytics } from './marketing';
export { useNotifications } from './notifications/use-notifications';
export { useAppVisitCount } from './use-app-visit-count';
export { useAppleLogin } from './use-apple-login';
export { useCountdownTimer } from './use-countdown-timer';
export { useFacebookLogin } from './use-facebook-login';
export { useGoogleLogin } from './use-google-login';
export { useImagePicker } from './use-image-picker';
export { useInAppRating } from './use-in-app-rating';
export { useLanguageTools } from './use-language-tools';
export { usePermission } from './use-permission';
export { usePermissions } from './use-permissions';
export { useVoiceRecognition } from './use-voice-recognition';
