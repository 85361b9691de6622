import { navigate, navigateBack } from '#/core/navigation/navigation-service';
import { FavouriteNotice } from './favourite-notice';

/** Invites a user without favourites to find some. */
export const FavouriteEmpty = () => (
  <FavouriteNotice
    text="your_favourite_list_is_empty"
    button="start_exploring"
    onPress={() => {
      navigateBack();
      navigate('HomeStack');
    }}
  />
);
