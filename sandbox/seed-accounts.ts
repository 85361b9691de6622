/*
 * Builds the accounts that the marketplace starts with, from the sample accounts followed by the
 * other people. `settle` fills in what a person's entry leaves open, and adds a home and a seller
 * where they apply. The order of the list matters, because later seeding takes the first account
 * as the buyer and the second as the seller.
 */
import type { AddressRecord } from '#/core/records';
import { cities, countries } from './data/countries';
import { chanceFrom, idOf } from './data/deterministic';
import { people, sampleAccounts, type Person, type SampleAccount } from './data/people';
import type { Account } from './marketplace';
import { picture } from './pictures';

const day = 86_400_000;
/**
 * Takes fractions too: 0.5 is twelve hours ago.
 */
export const daysAgo = (days: number) => new Date(Date.now() - days * day).toISOString();

function homeOf({ country, firstName, lastName }: Person, mobileNumber?: string): AddressRecord {
  // The draws are keyed on country and first name, as is the address id below, so two people who
  // share both share these keys.
  const chance = chanceFrom('home', country, firstName ?? '');
  const city = chance.pick(cities.filter((one) => one.country === country));
  const { id, nameI18n } = chance.pick(city.areas);
  return {
    id: idOf('address', country, firstName ?? ''),
    label: 'Home',
    default: true,
    firstName,
    lastName,
    mobileNumber,
    country,
    cityId: city.id,
    areaId: id,
    city: { id: city.id, name: city.nameI18n.en, code: city.code },
    area: { id, name: nameI18n.en, cityId: city.id },
    block: `${Math.ceil(chance.between(0, 12))}`,
    street: `${Math.ceil(chance.between(0, 120))}`,
    building: `${Math.ceil(chance.between(0, 60))}`,
    location: { lat: 29.3375, lng: 48.0758 },
  };
}

function settle(person: Person & Partial<SampleAccount>): Account {
  const { displayName, firstName, lastName, email, mobileNumber, password, country } = person;
  const chance = chanceFrom('account', displayName);
  // A first name marks a finished registration. Without one the account counts as registered just
  // now, and has no address, no identities and no made-up email.
  const finished = Boolean(firstName);
  // A given email wins; otherwise a finished account without a mobile number gets one made from
  // its display name.
  const account: Account = {
    id: idOf('account', displayName),
    displayName,
    firstName,
    lastName,
    email: email ?? (finished && !mobileNumber ? `${displayName}@example.com` : undefined),
    mobileNumber,
    mobileNumberCountryCode: countries.find((one) => one.alpha2Code === country)?.mncc.slice(1),
    password,
    identities:
      finished && password ? ['google', 'facebook', 'apple'].map((name) => `${name}:${displayName}`) : [],
    profileImage: person.picture && picture('round', person.picture, Math.floor(chance.between(0, 8))),
    bio: person.bio,
    country,
    language: 'en',
    registeredOn: daysAgo(finished ? chance.between(90, 1500) : 0),
    onboarded: finished,
    address: finished ? [homeOf(person, mobileNumber)] : [],
    favourites: [],
    follows: new Set(),
    blocked: new Set(),
  };
  // Account and seller point at each other. Other code compares these objects by identity, so a
  // copy of either would no longer match, and the cycle cannot go through JSON.stringify.
  if (person.sells) {
    account.seller = {
      id: idOf('seller', displayName),
      account,
      departments: person.sells,
      verified: person.verified ?? false,
      badges: person.badges ?? [],
      earlier: { followers: Math.floor(chance.between(8, 240)), sales: Math.floor(chance.between(5, 90)) },
      reviews: [],
    };
  }
  return account;
}

export const seedAccounts = (): Account[] => [...sampleAccounts, ...people].map(settle);
