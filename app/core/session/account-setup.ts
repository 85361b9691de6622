import type { UserProfileRecord } from '#/core/records';

/** Whether the marketplace knows how to name and to write to a user. */
export const hasContact = ({ firstName, lastName, email }: UserProfileRecord) =>
  Boolean(firstName && lastName && email);

/**
 * Whether the set-up asks for the e-mail address. An onboarded account without one is asked too: its names alone would
 * never complete it.
 */
export const lacksEmail = (user: UserProfileRecord | null) => !(user?.onboarded && user.email);

/** Whether an account is complete. The set-up sheet asks its owner for the rest. */
export const isSetUp = (user: UserProfileRecord) => hasContact(user) && user.onboarded === true;
