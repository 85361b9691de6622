import { navigate, navigateToTheTop } from './navigation-service';

/** Guests log in on the account tab: what needs a login leads them there. */
export function navigateToLogin() {
  navigateToTheTop();
  navigate('MyAccount');
}
