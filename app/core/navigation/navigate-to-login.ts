import { navigate, navigateToTheTop } from './navigation-service';

/** Leads a guest to the account tab, where the login is. */
export function navigateToLogin() {
  navigateToTheTop();
  navigate('MyAccount');
}
