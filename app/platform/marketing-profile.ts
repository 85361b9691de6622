import WebEngage from 'react-native-webengage';
import { buildSettings } from './build-settings';
import type { MarketingUser } from './types';

// The native project starts the SDK with its licence key. Without a key no call may reach the SDK.
const client = buildSettings.WEBENGAGE_KEY ? new WebEngage() : undefined;

/** The user's profile at the marketing service, WebEngage. */
export const marketingProfile = {
  login({ id, email, phone, firstName, lastName, gender, birthDate, attributes }: MarketingUser) {
    const user = client?.user;
    if (!user) return;
    user.login(id);
    if (email) user.setEmail(email);
    if (phone) user.setPhone(phone);
    if (firstName) user.setFirstName(firstName);
    if (lastName) user.setLastName(lastName);
    if (gender) user.setGender(gender);
    if (birthDate) user.setBirthDateString(birthDate);
    for (const [name, value] of Object.entries(attributes)) marketingProfile.setAttribute(name, value);
  },
  setAttribute(name: string, value: unknown) {
    if (value !== undefined) client?.user.setAttribute(name, value);
  },
  event: (name: string, attributes?: Record<string, unknown>) => client?.track(name, attributes),
  logout: () => client?.user.logout(),
};
