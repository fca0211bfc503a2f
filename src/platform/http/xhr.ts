import { monotonicNow } from '../monotonicClock';
import { abortError, networkError } from './failures';
import type { HttpAnswer, HttpRequest } from './types';

/** Without patterns, which phones' engine splits texts slowly by: this runs for every answer. */
const readHeaders = (text: string | null): Record<string, string> => {
  const headers: Record<string, string> = {};
  for (const line of (text ?? '').split('\n')) {
    const colon = line.indexOf(':');
    if (colon > 0) headers[line.slice(0, colon)] = line.slice(colon + 1).trim();
  }
  return headers;
};

/** One exchange over the toolkit's own connection. */
export const sendByXhr = (request: HttpRequest): Promise<HttpAnswer> =>
  new Promise((resolve, reject) => {
    const { url, method, headers, body, signal, timeout } = request;
    if (signal.aborted) return reject(abortError());

    const xhr = new XMLHttpRequest();
    const abort = (): void => xhr.abort();
    const sentAt = monotonicNow();
    signal.addEventListener('abort', abort);

    xhr.onload = () => {
      const { status, statusText, responseText: text } = xhr;
      resolve({ status, statusText, headers: readHeaders(xhr.getAllResponseHeaders()), text });
    };
    // Android reports its own time limit as any other failure, and an address that doesn't answer as a time-out.
    const fail = (isLate: boolean): void => {
      const reason = xhr.responseText;
      // After the time limit the server may still be working, unless it was never reached.
      reject(isLate && !/^failed to connect/i.test(reason) ? abortError() : networkError(reason));
    };
    xhr.onerror = () => fail(monotonicNow() - sentAt >= timeout);
    xhr.ontimeout = () => fail(true);
    xhr.onabort = () => reject(abortError());
    xhr.onloadend = () => signal.removeEventListener('abort', abort);

    xhr.open(method, url);
    xhr.timeout = timeout;
    xhr.withCredentials = false;
    Object.entries(headers).forEach(([name, value]) => xhr.setRequestHeader(name, value));
    xhr.send(body ?? null);
  });
