import { linkTable } from './linkTable';
import type { UrlParseResult } from './linkTypes';
import { isAppLink, isTavoUrl } from './platformSites';

/** People print addresses without their scheme. */
const withScheme = (text: string): string => (/^[a-z][\w.+-]*:\/\//i.test(text) ? text : `https://${text}`);

/** What a link of the platform shows; nothing for anybody else's. */
export const parser = (url: string | undefined): UrlParseResult | undefined => {
  const link = withScheme((url ?? '').trim());
  if (!isTavoUrl(link) && !isAppLink(link)) return undefined;
  for (const { type, pattern, read } of linkTable) {
    const value = read(link, pattern);
    if (value) return { type, value };
  }
  return undefined;
};
