import { orderStatuses, type Language, type TagRecord } from '#/core/records';

export { adjustEvent, type AttributionEvent } from './attribution-events';
export { addressSchema, type FormFieldDescriptor } from './form-fields';
export {
  WHATSAPP_NUMBER,
  accountMenu,
  followerType,
  lastSection,
  publicMenu,
  settingsMenu,
  userMenu,
  type MenuRow,
} from './menus';

/** Milliseconds that the first run shows its splash screen. */
export const SPLASH_TIME = 2000;
/** Products in a strip of the home screen. Strips ask for one more to learn whether there are others. */
export const HOME_PRODUCT_LIMIT = 7;
/** Seconds until a one-time code may be sent again. */
export const RESEND_OTP_TIME_DURATION = 120;
/** Months that a promotion lasts. */
export const PROMOTION_PERIOD_DURATION = 60;

/** The limits of the form rules, in characters. */
export const yupRules = {
  mobileNumberLength: 8,
  passwordLength: 16,
  /** Counts unless the marketplace's listing settings say something else. */
  maxItemNameLength: 40,
  firstNameLength: 30,
  lastNameLength: 30,
  displayNameLength: 4,
  itemDescriptionMinimumChars: 20,
} as const;

/** The languages, each by the name that its speakers use. */
export const languages: { label: string; value: Language }[] = [
  { label: 'العربية', value: 'ar' },
  { label: 'English', value: 'en' },
];

/** Dictionary keys; the chosen key itself is the reason that is sent. */
export const closeAccountReasons = [
  'i_am_not_using_this_account_anymore',
  'i_have_another_account',
  'i_want_to_create_a_new_account',
  'account_security_concerns',
  'privacy_concerns',
  'problem_using_varko_services',
  'i_do_not_want_to_provide_a_reason',
];

/** A reason to choose: its dictionary key and the text that is sent. */
export interface ReasonOption {
  title: string;
  value: string;
}
export const reportProductOptions: ReasonOption[] = [
  { title: 'inauthentic_item', value: 'Inauthentic Item' },
  { title: 'suspicious_seller_or_potential_scam', value: 'Suspicious Seller or Potential Scam' },
  { title: 'other', value: 'Other' },
];
export const returnProductOptions: ReasonOption[] = [
  { title: 'this_item_is_defective', value: 'This item is Defective' },
  {
    title: 'this_item_does_not_match_the_description',
    value: 'This item does not match the description of the seller',
  },
  { title: 'other', value: 'Other' },
];

export const ListOfStatuses = ['all', ...orderStatuses] as const;

export const myItemsModalChoices = [
  'view_messages',
  'view_listing',
  'delete_listing',
  'edit_listing',
  'mark_as_sold',
  'share',
].map((title) => ({ title }));

/** Samples for trying out the tag list and the category tree. */
export const TAGS: TagRecord[] = [
  { id: '1', name: 'Shirts' },
  { id: '2', name: 'Items' },
  { id: '5', name: 'Electronics' },
  { id: '6', name: 'Footwear' },
  { id: '7', name: 'Mobiles' },
];

interface SampleNode {
  data: { id: string; name: string };
  depth: number;
  hasChilds: boolean;
  totalChilds: number;
  lastChild: boolean;
  children: SampleNode[];
}
const node = (id: string, name: string, lastChild: boolean, children: SampleNode[] = []): SampleNode => ({
  data: { id, name },
  depth: id.split('.').length - 1,
  hasChilds: children.length > 0,
  totalChilds: children.length,
  lastChild,
  children,
});
export const accordionDataTest = [
  node('1', 'Electronics', false, [node('1.1', 'Television', false), node('1.2', 'LED TV', true)]),
  node('2', 'Mobile & Tablets', true, [node('2.1', 'Mobiles', false), node('2.2', 'Tablets', true)]),
];
