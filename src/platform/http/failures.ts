/** The names tell the failures apart. */
const named = (name: string, message: string, cause?: unknown): Error =>
  Object.assign(new Error(message, { cause }), { name });

/** No connection, or one that broke before the answer was complete. */
export const connectionFailure = (cause?: unknown): Error => named('NetworkError', '网络连接失败，请检查网络', cause);

export const aborted = (): Error => named('AbortError', 'The request was cut off');

export const pinMismatch = (cause?: unknown): Error =>
  named('CertificatePinningError', 'Certificate pinning failure', cause);
