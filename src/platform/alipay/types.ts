export interface AlipayResult {
  /**
   * "9000" paid, "8000" being worked on, "4000" failed, as where Alipay isn't installed, "5000" asked twice, "6001"
   * given up, "6002" no connection, "6004" unknown.
   */
  resultStatus: string;
  memo?: string;
}

/** Alipay's SDK, as far as the app uses it. What it says is a hint: only our server knows what was paid. */
export interface Alipay {
  /** Opens Alipay with what the server has made for it. */
  pay: (order: string) => Promise<AlipayResult>;
}
