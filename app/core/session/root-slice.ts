import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type {
  CountryRecord,
  DeviceRegistrationRecord,
  Id,
  ListingSettingsRecord,
  UserProfileRecord,
} from '#/core/records';

export interface RootState {
  /** A session step is under way: a profile restore or a sign-out. */
  isLoading: boolean;
  userProfile: UserProfileRecord | null;
  /** The user's id. A stored sign-in has it before its profile has come. */
  userId: Id | null;
  /** Never part of the persisted snapshot. */
  accessToken: string | null;
  onBoardingFinished: boolean;
  selectedCountry: CountryRecord | null;
  /** The last session ended by a sign-out. */
  isSignOut: boolean;
  infoModalVisible: boolean;
  accountModalVisible: boolean;
  infoRoute: string | null;
  listingSettings: ListingSettingsRecord | null;
  favoritesList: Id[];
  walkthroughShown: boolean;
  /** The walkthrough's step, from 0 to `lastPhase`. */
  phase: number;
  walkthroughFinished: boolean;
}

export const initialState: RootState = {
  isLoading: false,
  userProfile: null,
  userId: null,
  accessToken: null,
  onBoardingFinished: false,
  selectedCountry: null,
  isSignOut: false,
  infoModalVisible: false,
  accountModalVisible: false,
  infoRoute: null,
  listingSettings: null,
  favoritesList: [],
  walkthroughShown: false,
  phase: 0,
  walkthroughFinished: false,
};

type Country = CountryRecord | null | undefined;
/** What the device calls send: the registration's fields, and for an update whose device it is. */
export interface DeviceRegistration {
  body: DeviceRegistrationRecord;
}
export interface DeviceRegistrationUpdate extends DeviceRegistration {
  userId: Id;
  deviceId: Id;
}

export const { Creators: RootScreenActions, Types: RootScreenTypes } = createActions({
  signIn: (user: UserProfileRecord, accessToken: string) => ({ user, accessToken }),
  updatedProfile: (updatedUser: UserProfileRecord) => ({ updatedUser }),
  userStored: (user: UserProfileRecord) => ({ user }),
  restoreUser: (
    accessToken: string | null,
    userId: Id | null,
    boardingStatus?: boolean | null,
    country?: Country,
  ) => ({
    accessToken,
    userId,
    boardingStatus,
    country,
  }),
  restoreAnon: (boardingStatus?: boolean | null, country?: Country) => ({ boardingStatus, country }),
  signOut: () => ({}),
  signOutSuccess: () => ({}),
  signOutFailed: () => ({}),
  deactivateSignout: () => ({}),
  updateProfilePicture: (uri: string) => ({ uri }),
  onStartup: () => ({}),
  infoModalOpen: (route: string) => ({ route }),
  infoModalClose: () => ({}),
  accountSetupToggler: () => ({}),
  accountSetupHide: () => ({}),
  accountSetupShow: () => ({}),
  productListingSettingsSuccess: (data: ListingSettingsRecord) => ({ data }),
  favoriteListInitStart: (userId: Id) => ({ userId }),
  favoriteListInitFinish: (productsId: Id[]) => ({ productsId }),
  favoriteListToggler: (userId: Id, productId: Id, isFavourite: boolean) => ({
    userId,
    productId,
    isFavourite,
  }),
  favoriteListRemove: (userId: Id, productId: Id) => ({ userId, productId }),
  saveFCMToken: (data: DeviceRegistration) => ({ data }),
  updateFCMToken: (data: DeviceRegistrationUpdate) => ({ data }),
  showWalkThrough: () => ({}),
  startWalkThrough: () => ({}),
  hideWalkThrough: () => ({}),
});

/** The walkthrough's last step. */
export const lastPhase = 4;
const signedOut = {
  userProfile: null,
  userId: null,
  accessToken: null,
  isSignOut: true,
  favoritesList: [],
  // It asks for what the account that has gone lacked.
  accountModalVisible: false,
};
const without = (ids: Id[], id: Id) => ids.filter((other) => other !== id);

export const rootScreenReducer = createReducer(initialState, RootScreenActions, {
  signIn: (_, { user, accessToken }) => ({
    isLoading: false,
    isSignOut: false,
    userProfile: user,
    userId: user.id,
    accessToken,
  }),
  updatedProfile: (_, { updatedUser }) => ({ userProfile: updatedUser }),
  userStored: (_, { user }) => ({ isLoading: false, userProfile: user }),
  restoreUser: (_, { accessToken, userId, boardingStatus, country }) => ({
    isLoading: true,
    userId,
    accessToken,
    onBoardingFinished: boardingStatus ?? false,
    selectedCountry: country ?? null,
  }),
  restoreAnon: (_, { boardingStatus, country }) => ({
    isLoading: false,
    onBoardingFinished: boardingStatus ?? false,
    selectedCountry: country ?? null,
  }),
  signOut: () => ({ isLoading: true }),
  signOutSuccess: () => ({ ...signedOut, isLoading: false }),
  signOutFailed: () => ({ isLoading: false }),
  deactivateSignout: () => signedOut,
  updateProfilePicture: ({ userProfile }, { uri }) =>
    userProfile ? { userProfile: { ...userProfile, profileImage: uri } } : undefined,
  infoModalOpen: (_, { route }) => ({ infoModalVisible: true, infoRoute: route }),
  infoModalClose: () => ({ infoModalVisible: false, infoRoute: null }),
  accountSetupToggler: ({ accountModalVisible }) => ({ accountModalVisible: !accountModalVisible }),
  accountSetupHide: () => ({ accountModalVisible: false }),
  accountSetupShow: () => ({ accountModalVisible: true }),
  productListingSettingsSuccess: (_, { data }) => ({ listingSettings: data }),
  favoriteListInitFinish: (_, { productsId }) => ({ favoritesList: productsId }),
  favoriteListToggler: ({ favoritesList }, { productId, isFavourite }) => ({
    favoritesList: isFavourite ? without(favoritesList, productId) : [...favoritesList, productId],
  }),
  favoriteListRemove: ({ favoritesList }, { productId }) => ({
    favoritesList: without(favoritesList, productId),
  }),
  showWalkThrough: ({ phase }) =>
    phase === lastPhase
      ? { phase: 0, walkthroughFinished: true, walkthroughShown: false }
      : { phase: phase + 1 },
  startWalkThrough: () => ({ walkthroughShown: true, walkthroughFinished: false }),
  hideWalkThrough: () => ({ walkthroughShown: false, walkthroughFinished: true }),
});
