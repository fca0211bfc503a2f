import { requireOptionalNativeModule } from 'expo';
import { AppleSignInError, type AppleSignIn } from './types';

interface Credential {
  user: string;
  identityToken: string | null;
  /** 0: unsupported. */
  realUserStatus: number;
}

/** The module that expo-apple-authentication puts into the build. */
interface NativeModule {
  isAvailableAsync: () => Promise<boolean>;
  requestAsync: (options: { requestedOperation: number; requestedScopes: number[] }) => Promise<Credential>;
  getCredentialStateAsync: (user: string) => Promise<number>;
}

const LOGIN = 1;
const NAME_AND_EMAIL = [0, 1];
const STATES = ['revoked', 'authorized'] as const;

const native = requireOptionalNativeModule<NativeModule>('ExpoAppleAuthentication');

const toAppleError = (error: unknown): AppleSignInError =>
  new AppleSignInError((error as { code?: string }).code === 'ERR_REQUEST_CANCELED' ? '1001' : '1000');

export const phoneAppleSignIn = {
  isSupported: async () => (await native?.isAvailableAsync()) ?? false,
  request: async () => {
    const options = { requestedOperation: LOGIN, requestedScopes: NAME_AND_EMAIL };
    const credential = await native
      ?.requestAsync(options)
      .catch((error: unknown) => Promise.reject(toAppleError(error)));
    if (!credential) throw new AppleSignInError('1000');
    const { user, identityToken, realUserStatus } = credential;
    return { user, identityToken: identityToken ?? '', isRealUserStatusSupported: realUserStatus !== 0 };
  },
  getCredentialState: async (user) => STATES[(await native?.getCredentialStateAsync(user)) ?? -1] ?? 'unknown',
} satisfies AppleSignIn;
