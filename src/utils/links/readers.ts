import { getRouteParams } from './getRouteParams';
import { getUrlVars } from './getUrlVars';
import type { LinkEntry } from './linkTypes';

type Read = LinkEntry['read'];

export const query: Read = (url, pattern) => (pattern.test(url) ? JSON.stringify(getUrlVars(url)) : undefined);

export const match: Read = (url, pattern) => pattern.exec(url)?.map((group: string | undefined) => group ?? '');

export const whole: Read = (url, pattern) => (pattern.test(url) ? url : undefined);

/** The id at the start of a text: a number, sometimes with a word before it. What follows is dropped. */
const toId = (text: string | false | undefined): string | undefined =>
  text ? /^[\w-]*\d[\w-]*/.exec(text)?.[0] : undefined;

/** The id from the query parameter of that name, or else from the path behind the name. */
export const id: Read = (url, pattern) => {
  const found = pattern.exec(url);
  if (!found) return undefined;
  const named = Object.entries(getUrlVars(url)).find(([key, value]) => pattern.test(`${key}=${value}`));
  return toId(named?.[1]) ?? toId(getRouteParams(url, pattern)) ?? toId(found[3]);
};
