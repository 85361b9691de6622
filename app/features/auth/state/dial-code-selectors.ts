import { createSelector } from 'reselect';
import { countryCodesSelector, selectedCountrySelector } from '#/core/preference/preference-selectors';

/**
 * The country whose dial code goes out in front of a typed mobile number: that of the device's location, or else
 * the chosen one. The label beside such a field must show this one.
 */
export const dialledCountrySelector = createSelector(
  [countryCodesSelector(), selectedCountrySelector()],
  (local, chosen) =>
    local?.mncc
      ? { alpha2Code: local.alpha2Code, dialCode: local.mncc }
      : { alpha2Code: chosen.alpha2Code, dialCode: chosen.countryCode },
);
