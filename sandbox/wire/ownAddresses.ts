import type { WireRequest, WireResponse } from './message';

const FOLDERS = '(?=/(?:pictures|videos|pages|outside|sockets)/)';

/** Match the start of a sandbox path: as a whole string, in a comma-separated list or in a page. */
const ownPaths = new RegExp(`(?<=["';,])${FOLDERS}`, 'g');
const ownAddresses = new RegExp(`(?<=["';,])https?://[^/"]+(?:/sandbox)?${FOLDERS}`, 'g');

export const inOwnAddresses = (text: string, address: string): string => text.replaceAll(ownPaths, address);

/** Answers contain paths of the sandbox: this puts the address before them under which the client reached it. */
export const withSandboxUrls = (response: WireResponse, { url, address = url.origin }: WireRequest): WireResponse =>
  typeof response.body === 'string' ? { ...response, body: inOwnAddresses(response.body, address) } : response;

/** Phones send such addresses back, under whichever host they know the sandbox: the world only knows paths. */
export const inOwnPaths = <Given extends object>(given: Given): Given =>
  JSON.parse(JSON.stringify(given).replaceAll(ownAddresses, '')) as Given;
