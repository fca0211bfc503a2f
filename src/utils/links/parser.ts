import { linkTable } from './linkTable';
import type { UrlParseResult } from './linkTypes';
import { isAppLink, isTavoUrl } from './platformSites';

/** Printed addresses often have no scheme. */
const withScheme = (text: string): string => (/^[a-z][\w.+-]*:\/\//i.test(text) ? text : `https://${text}`);

/** The type and value of a platform's link; undefined for other links. */
export const parser = (url: string | undefined): UrlParseResult | undefined => {
  const link = withScheme((url ?? '').trim());
  if (!isTavoUrl(link) && !isAppLink(link)) return undefined;
  for (const { type, pattern, read } of linkTable) {
    const value = read(link, pattern);
    if (value) return { type, value };
  }
  return undefined;
};
