import { useSelector } from 'react-redux';
import { selectUserProfile } from './root-selectors';

const profileOf = selectUserProfile();

/** The signed-in user's id; none for a guest. */
export const useViewerId = () =>
  useSelector((state: Parameters<typeof profileOf>[0]) => profileOf(state)?.id);
