import { describe, expect, it } from 'vitest';
import { actionType, createActions } from './actions';

describe('createActions', () => {
  it.each([
    ['signIn', 'SIGN_IN'],
    ['saveFCMToken', 'SAVE_FCM_TOKEN'],
    ['oauthSendOtp', 'OAUTH_SEND_OTP'],
    ['selectedPrefrences', 'SELECTED_PREFRENCES'],
  ])('names %s as %s', (name, type) => expect(actionType(name)).toBe(type));

  it('gives creators and types that agree, for the compiler too', () => {
    const { Creators, Types } = createActions({
      saveFCMToken: (data: { id: string }) => ({ data }),
      signOut: () => ({}),
    });
    const type: 'SAVE_FCM_TOKEN' = Types.SAVE_FCM_TOKEN;
    expect(Creators.saveFCMToken({ id: 'a' })).toEqual({ type, data: { id: 'a' } });
    expect(Creators.signOut.type).toBe(Types.SIGN_OUT);
  });
});
