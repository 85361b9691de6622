import { useSelector } from 'react-redux';
import type { StoreState } from '#/core/base/selectors';
import { selectAccessToken, selectUserProfile } from './root-selectors';

const profileOf = selectUserProfile();
const accessTokenOf = selectAccessToken();

/** The signed-in user's id; none for a guest. */
export const useViewerId = () => useSelector((state: StoreState) => profileOf(state)?.id);

/**
 * Changes with the user, and is empty for a guest. Unlike the id, it is there before the profile of a stored sign-in has
 * come, and tells when such a session ends.
 */
export const useSession = () =>
  useSelector((state: StoreState) => profileOf(state)?.id ?? accessTokenOf(state) ?? undefined);
