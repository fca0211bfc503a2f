import type { WireRequest, WireResponse } from './message';

/** Matches the start of a sandbox path: as a whole string, in a comma-separated list or in a page. */
const ownPaths = /(?<=["';,])\/(?=(?:pictures|videos|pages|outside|sockets)\/)/g;

export const inOwnAddresses = (text: string, address: string): string => text.replaceAll(ownPaths, `${address}/`);

/** Answers contain paths of the sandbox: this puts the address before them under which the client reached it. */
export const withSandboxUrls = (response: WireResponse, { url, address = url.origin }: WireRequest): WireResponse =>
  typeof response.body === 'string' ? { ...response, body: inOwnAddresses(response.body, address) } : response;
