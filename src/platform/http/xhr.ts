import { abortError, networkError } from './failures';
import type { HttpAnswer, HttpRequest } from './types';

const readHeaders = (text: string | null): Record<string, string> =>
  Object.fromEntries(
    (text ?? '')
      .trim()
      .split(/\r?\n/)
      .map((line) => line.split(/:\s*(.*)/s).slice(0, 2)),
  );

/** One exchange over the toolkit's own connection. `onConnected` may be called more than once. */
export const sendByXhr = (request: HttpRequest, onConnected: () => void): Promise<HttpAnswer> =>
  new Promise((resolve, reject) => {
    const { url, method, headers, body, signal, timeout } = request;
    if (signal.aborted) return reject(abortError());

    const xhr = new XMLHttpRequest();
    const abort = (): void => xhr.abort();
    signal.addEventListener('abort', abort);

    xhr.upload.onprogress = onConnected;
    xhr.onreadystatechange = () => {
      if (xhr.readyState >= xhr.HEADERS_RECEIVED) onConnected();
    };
    xhr.onload = () => {
      const { status, statusText, responseText: text } = xhr;
      resolve({ status, statusText, headers: readHeaders(xhr.getAllResponseHeaders()), text });
    };
    xhr.onerror = () => reject(networkError(xhr.responseText));
    xhr.ontimeout = () => reject(abortError());
    xhr.onabort = () => reject(abortError());
    xhr.onloadend = () => signal.removeEventListener('abort', abort);

    xhr.open(method, url);
    xhr.timeout = timeout;
    xhr.withCredentials = false;
    Object.entries(headers).forEach(([name, value]) => xhr.setRequestHeader(name, value));
    xhr.send(body ?? null);
  });
