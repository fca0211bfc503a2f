import { parseUrlCompatible } from './parseUrlCompatible';

/** The query parameters of a link, up to the first that can't be decoded. */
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
    // The parameters before the invalid one still count.
  }
  return Object.fromEntries(found);
};
