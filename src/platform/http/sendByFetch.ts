import { abortError, networkError } from './failures';
import type { HttpAnswer, HttpRequest } from './types';

type Sent = Pick<HttpRequest, 'method' | 'headers' | 'body' | 'signal'> & { credentials: 'omit' };
type Send = (url: string, init: Sent) => Promise<Response>;

/** One exchange over a `fetch` that pins no keys. */
export const sendByFetch = async (
  { url, method, headers, body, signal }: HttpRequest,
  send: Send = fetch,
): Promise<HttpAnswer> => {
  try {
    const response = await send(url, { method, headers, body, signal, credentials: 'omit' });
    const text = await response.text();
    const { status, statusText } = response;
    return { status, statusText, headers: Object.fromEntries(response.headers), text };
  } catch (error) {
    throw signal.aborted ? abortError() : networkError(error);
  }
};
