import { useSelector } from 'react-redux';
import { marketSelector } from './preference-selectors';

/** The code of the chosen country. A screen reloads its products when it changes. */
export const useCountryCode = () => useSelector(marketSelector);
