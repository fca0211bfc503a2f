import { getRouteParams } from './getRouteParams';
import { getUrlVars } from './getUrlVars';
import type { LinkEntry } from './linkTypes';

type Read = LinkEntry['read'];

export const query: Read = (url, pattern) => (pattern.test(url) ? JSON.stringify(getUrlVars(url)) : undefined);

export const match: Read = (url, pattern) => pattern.exec(url)?.map((group: string | undefined) => group ?? '');

export const whole: Read = (url, pattern) => (pattern.test(url) ? url : undefined);

/** Ids are numbers, some with a word before them; what a link writes after one isn't part of it. */
const toId = (text: string | false | undefined): string | undefined =>
  text ? /^[\w-]*\d[\w-]*/.exec(text)?.[0] : undefined;

/** A parameter that names it, else what stands behind its name in the path. */
export const id: Read = (url, pattern) => {
  const found = pattern.exec(url);
  if (!found) return undefined;
  const named = Object.entries(getUrlVars(url)).find(([key, value]) => pattern.test(`${key}=${value}`));
  return toId(named?.[1]) ?? toId(getRouteParams(url, pattern)) ?? toId(found[3]);
};
