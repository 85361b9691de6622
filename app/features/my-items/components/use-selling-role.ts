import { useSelector } from 'react-redux';
import { selectAccessToken, selectUserProfile } from '#/core/session/root-selectors';

const accessTokenOf = selectAccessToken();
const profileOf = selectUserProfile();

/** Who looks at the page. Of a user who has just opened the app, only the profile will tell whether they sell. */
export function useSellingRole(): 'guest' | 'unknown' | 'buyer' | 'seller' {
  const isSignedIn = Boolean(useSelector(accessTokenOf));
  const profile = useSelector(profileOf);
  if (!isSignedIn) return 'guest';
  if (!profile) return 'unknown';
  return profile.seller?.id ? 'seller' : 'buyer';
}
