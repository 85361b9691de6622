import { useSelector } from 'react-redux';
import type { StoreState } from '#/core/base/selectors';
import { prefrencesRootSelector } from './preference-selectors';

const codeOf = (state: StoreState) => prefrencesRootSelector(state).selectedCountry?.alpha2Code;

/** Of the country whose shop the user sees. What was loaded for another one is of no use. */
export const useCountryCode = () => useSelector(codeOf);
