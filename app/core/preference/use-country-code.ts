import { useSelector } from 'react-redux';
import { marketSelector } from './preference-selectors';

/** Of the country whose shop the user sees. What was loaded for another one is of no use. */
export const useCountryCode = () => useSelector(marketSelector);
