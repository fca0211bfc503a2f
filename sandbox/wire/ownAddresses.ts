import type { WireRequest, WireResponse } from './message';

/** Where a text begins with a path of the sandbox: alone, in a list that is one text, or in a page. */
const ownPaths = /(?<=["';,])\/(?=(?:pictures|videos|pages|outside|sockets)\/)/g;

export const inOwnAddresses = (text: string, address: string): string => text.replaceAll(ownPaths, `${address}/`);

/** Answers name what the sandbox serves by its path; whoever asks gets the address under which they reached it. */
export const withSandboxUrls = (response: WireResponse, { url, address = url.origin }: WireRequest): WireResponse =>
  typeof response.body === 'string' ? { ...response, body: inOwnAddresses(response.body, address) } : response;
