import { useSelector } from 'react-redux';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useViewerId } from '#/core/session/use-viewer-id';

const profileOf = selectUserProfile();

/** Who looks at the page. Of a user who has just opened the app, only the profile will tell whether they sell. */
export function useSellingRole(): 'guest' | 'unknown' | 'buyer' | 'seller' {
  const isSignedIn = useViewerId() !== undefined;
  const profile = useSelector(profileOf);
  if (!isSignedIn) return 'guest';
  if (!profile) return 'unknown';
  return profile.seller?.id ? 'seller' : 'buyer';
}
