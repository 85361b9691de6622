import { navigateToLogin } from '#/core/navigation/navigate-to-login';
import { FavouriteNotice } from './favourite-notice';

/** Tells a guest that favourites appear after the login. */
export const FavouriteGuestUser = () => (
  <FavouriteNotice text="if_you_saved_any_items" button="favourite_empty" onPress={navigateToLogin} />
);
