import { Platform } from 'react-native';
import {
  addSslPinningErrorListener,
  disableSslPinning,
  initializeSslPinning,
} from 'react-native-ssl-public-key-pinning';
import { pinningError } from './failures';
import { createPinningGate } from './pinningGate';
import { sendByFetch } from './sendByFetch';
import type { HttpRequest, SendHttp } from './types';
import { sendByXhr } from './xhr';

/** The report of a refused key may come a moment after the request has failed. */
const REPORT_DELAY = 100;

const sendInTurn = createPinningGate({
  initialize: (hosts) =>
    initializeSslPinning(hosts).catch((error: unknown) => {
      throw pinningError(error);
    }),
  disable: disableSslPinning,
});

const hostOf = (url: string): string => /^https?:\/\/([^/:?#]+)/i.exec(url)?.[1]?.toLowerCase() ?? '';

const sendPinned = async (request: HttpRequest, host: string) => {
  let isRefused = false;
  const listener = addSslPinningErrorListener(({ serverHostname }) => {
    isRefused ||= serverHostname.toLowerCase() === host;
  });
  try {
    return await sendByXhr(request);
  } catch (error) {
    if (!request.signal.aborted) await new Promise((resolve) => setTimeout(resolve, REPORT_DELAY));
    throw isRefused ? pinningError(error) : error;
  } finally {
    listener.remove();
  }
};

/**
 * Goes over XMLHttpRequest, because the pinning library doesn't see the connections of Expo's `fetch`. iPhones look at
 * keys only when a connection is made, and would let pinned requests use one that was made without: there, what must
 * stay apart goes over that `fetch`. Android keeps the two kinds apart by itself.
 */
export const sendHttp = (async (request) => {
  if (request.isApart && Platform.OS === 'ios') return sendByFetch(request, (await import('expo/fetch')).fetch);
  const host = hostOf(request.url);
  return sendInTurn(host, request.pins, () => (request.pins ? sendPinned(request, host) : sendByXhr(request)));
}) satisfies SendHttp;
