import { abortError, networkError } from './failures';
import type { SendHttp } from './types';

/** One exchange over `fetch`, which pins no keys. */
export const sendByFetch = (async ({ url, method, headers, body, signal }) => {
  try {
    const response = await fetch(url, { method, headers, body, signal, credentials: 'omit' });
    const text = await response.text();
    const { status, statusText } = response;
    return { status, statusText, headers: Object.fromEntries(response.headers), text };
  } catch (error) {
    throw signal.aborted ? abortError() : networkError(error);
  }
}) satisfies SendHttp;
