import type { Language } from '#/core/records';
import enAddress from './en/address.json';
import enBadges from './en/badges.json';
import enChats from './en/chats.json';
import enCrashErrors from './en/crashErrors.json';
import enCommon from './en/common.json';
import enFilter from './en/filter.json';
import enFollow from './en/follow.json';
import enInfoModal from './en/infoModal.json';
import enMyaccount from './en/myaccount.json';
import enMyitems from './en/myitems.json';
import enNotification from './en/notification.json';
import enPermissions from './en/permissions.json';
import enProduct from './en/product.json';
import enProfile from './en/profile.json';
import enSell from './en/sell.json';
import enSettings from './en/settings.json';
import enStatuses from './en/statuses.json';
import enValidation from './en/validation.json';
import enWallet from './en/wallet.json';
import arAddress from './ar/address.json';
import arBadges from './ar/badges.json';
import arChats from './ar/chats.json';
import arCommon from './ar/common.json';
import arFilter from './ar/filter.json';
import arFollow from './ar/follow.json';
import arInfoModal from './ar/infoModal.json';
import arMyaccount from './ar/myaccount.json';
import arMyitems from './ar/myitems.json';
import arNotification from './ar/notification.json';
import arProduct from './ar/product.json';
import arProfile from './ar/profile.json';
import arSell from './ar/sell.json';
import arSettings from './ar/settings.json';
import arStatuses from './ar/statuses.json';
import arValidation from './ar/validation.json';
import arWallet from './ar/wallet.json';

export type Dictionary = Readonly<Record<string, string>>;

const en = {
  address: enAddress as Dictionary,
  badges: enBadges as Dictionary,
  chats: enChats as Dictionary,
  crashErrors: enCrashErrors as Dictionary,
  common: enCommon as Dictionary,
  filter: enFilter as Dictionary,
  follow: enFollow as Dictionary,
  infoModal: enInfoModal as Dictionary,
  myaccount: enMyaccount as Dictionary,
  myitems: enMyitems as Dictionary,
  notification: enNotification as Dictionary,
  permissions: enPermissions as Dictionary,
  product: enProduct as Dictionary,
  profile: enProfile as Dictionary,
  sell: enSell as Dictionary,
  settings: enSettings as Dictionary,
  statuses: enStatuses as Dictionary,
  validation: enValidation as Dictionary,
  wallet: enWallet as Dictionary,
};
export type Namespace = keyof typeof en;

const ar: Record<Namespace, Dictionary> = {
  address: arAddress,
  badges: arBadges,
  chats: arChats,
  crashErrors: en.crashErrors,
  common: arCommon,
  filter: arFilter,
  follow: arFollow,
  infoModal: arInfoModal,
  myaccount: arMyaccount,
  myitems: arMyitems,
  notification: arNotification,
  permissions: en.permissions,
  product: arProduct,
  profile: arProfile,
  sell: arSell,
  settings: arSettings,
  statuses: arStatuses,
  validation: arValidation,
  wallet: arWallet,
};

/** Every text of the app, by language and namespace. */
export const availableLanguages: Record<Language, Record<Namespace, Dictionary>> = { en, ar };
