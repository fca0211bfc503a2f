import { Platform } from 'react-native';
import { chooseAccount } from '../promptChoice/chooseAccount';
import { AppleSignInError, type AppleSignIn } from './types';

/** Simulates the sign-in: the developer chooses one of the sandbox's Apple accounts in a dialog. */
export const sandboxAppleSignIn = (server: string): AppleSignIn => ({
  isSupported: () => Promise.resolve(Platform.OS !== 'android'),
  request: async () => {
    const account = await chooseAccount(server, 'apple', 'Apple');
    if (!account) throw new AppleSignInError('1001');
    return { user: account.id, identityToken: `token-${account.id}`, isRealUserStatusSupported: true };
  },
  getCredentialState: () => Promise.resolve('authorized'),
});
