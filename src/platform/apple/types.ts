import type { ComponentType } from 'react';

export interface AppleIdentity {
  user: string;
  identityToken: string;
  /** False where Apple can't tell whether a person or a machine signs in. */
  isRealUserStatusSupported: boolean;
}

/** Sign in with Apple. A failure carries the code "1000" (unknown) or "1001" (cancelled by the user). */
export interface AppleSignIn {
  isSupported: () => Promise<boolean>;
  request: () => Promise<AppleIdentity>;
  getCredentialState: (user: string) => Promise<'authorized' | 'revoked' | 'unknown'>;
}

/** The system's own button, with the logo and the words that Apple demands. It guards against no second tap. */
export type AppleButtonView = ComponentType<{ onPress: () => void }>;

export class AppleSignInError extends Error {
  constructor(readonly code: '1000' | '1001') {
    super('');
  }
}
