import { ENV } from '#/core/base/settings';
import type { UserProfileRecord } from '#/core/records';
import { adNetwork } from '#/platform/ad-network';
import { analytics } from '#/platform/analytics';
import { marketingProfile } from '#/platform/marketing-profile';
import type { AdValues, EventValues } from '#/platform/types';

/** Logs a named event; `method` names an operation of the service in its place, as "login". */
const fireEvent = (name = '', values: EventValues = {}, method?: string) =>
  analytics.event(method ?? name, values);
export const useFireAnalytics = () => ({ fireEvent });

export function webEngageUser(profile: UserProfileRecord) {
  const { id, email, firstName, lastName, gender, dob, language, seller } = profile;
  marketingProfile.login({
    id,
    email,
    phone: `${profile.mobileNumberCountryCode ?? ''}${profile.mobileNumber ?? ''}`,
    firstName,
    lastName,
    gender: gender || undefined,
    birthDate: dob?.split('T')[0],
    attributes: { language, 'seller profile': Boolean(seller?.id) },
  });
}
export const webEngageLogEvent = marketingProfile.event;
export const webEngageSetAttribute = marketingProfile.setAttribute;
export const webEngageLogout = marketingProfile.logout;

/** The ad network pays by what it hears, so only real customers are reported to it. */
const isReported = ENV === 'production';

export const FacebookEvent = (name: string, values?: AdValues) => {
  if (isReported) adNetwork.event(name, values);
};
export const FacebookAEMEvent = (name: string, value: number, currency?: string, values?: AdValues) => {
  if (isReported) adNetwork.aggregatedEvent(name, value, currency, values);
};
export const FacebookPurchaseEvent = (amount: number, currency: string, values?: AdValues) => {
  if (!isReported) return;
  adNetwork.purchase(amount, currency, values);
  adNetwork.aggregatedEvent(adNetwork.standardEvents.purchased, amount, currency, values);
};

/** An event that both the marketing profile and the ad network know by the same name. */
export function logMarketingEvent(name: string, attributes: EventValues = {}) {
  webEngageLogEvent(name, attributes);
  FacebookEvent(name);
}
