import { AppleSignInError, type AppleSignIn } from './types';

const fail = (): Promise<never> => Promise.reject(new AppleSignInError('1000'));

export const phoneAppleSignIn = {
  isSupported: () => Promise.resolve(false),
  request: fail,
  getCredentialState: fail,
} satisfies AppleSignIn;
