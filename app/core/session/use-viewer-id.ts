import { useSelector } from 'react-redux';
import { selectViewerId } from './root-selectors';

const viewerId = selectViewerId();

/** The signed-in user's id; none for a guest. It doesn't tell whether their profile is there. */
export const useViewerId = () => useSelector(viewerId) ?? undefined;
