import { md5OfText } from './md5';

export interface SignedPieces {
  appId: string;
  /** Milliseconds, by the server's clock. */
  timestamp: string;
  secret: string;
  /** The action name of a call, or the fixed word of the access-token request. */
  text: string;
}

/** Proves to the gateway that the sender knows the app secret. Each part follows its own separator character. */
export const signatureOf = ({ appId, timestamp, secret, text }: SignedPieces, separators: string): string => {
  const signed = [appId, timestamp, secret, text].map((piece, index) => separators.charAt(index) + piece).join('');
  return md5OfText(signed);
};
