/** Callers tell the failures apart by these names. */
const namedError = (name: string, message: string, cause?: unknown): Error =>
  Object.assign(new Error(message, { cause }), { name });

/** No connection, or one that broke before the answer was complete. */
export const networkError = (cause?: unknown): Error => namedError('NetworkError', '网络连接失败，请检查网络', cause);

export const abortError = (): Error => namedError('AbortError', 'The request was cut off');

export const pinningError = (cause?: unknown): Error =>
  namedError('CertificatePinningError', 'Certificate pinning failure', cause);
