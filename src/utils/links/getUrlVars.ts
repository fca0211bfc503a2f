import { parseUrlCompatible } from './parseUrlCompatible';

/** The query of a link. A part that can't be decoded ends the reading. */
export const getUrlVars = (url: string): Record<string, string> => {
  if (url.endsWith('.htm')) return parseUrlCompatible(url);
  const query = url.split(/\/:|\?/)[1]?.split('#')[0];
  const found: [string, string][] = [];
  try {
    for (const part of query ? query.split('&') : []) {
      const [key = '', value = ''] = part.split('=').map(decodeURIComponent);
      found.push([key, value]);
    }
  } catch {
    // What was read before still counts.
  }
  return Object.fromEntries(found);
};
