export interface AlipayResult {
  /**
   * "9000" paid, "8000" being processed, "4000" failed, also where Alipay isn't installed, "5000" repeated request,
   * "6001" cancelled by the user, "6002" no connection, "6004" unknown.
   */
  resultStatus: string;
  memo?: string;
}

/**
 * Alipay's SDK, as far as the app uses it. Its result is only a hint: the platform's server decides whether an order is
 * paid.
 */
export interface Alipay {
  /** Opens Alipay with the order text that the server has signed. */
  pay: (order: string) => Promise<AlipayResult>;
}
