import { Navigator } from '@/framework/navigation/Navigator';
import { currentPage } from '@/framework/navigation/Page';
import { destinationOf } from './linkTable';
import { URL_TYPE, type UrlParseResult } from './linkTypes';
import { parser } from './parser';
import { isTavoUrl } from './platformSites';
import { resolver } from './resolver';

/** Opens a link from outside the app's web views. False when it isn't the platform's. */
export const handler = (url: string | undefined): boolean => {
  const link = parser(url);
  if (link) void resolver(link.type, link.value);
  return Boolean(link);
};

/** Undefined for plain pages, which the web view shows itself. */
const screenLink = (url: string): UrlParseResult | undefined => {
  const link = isTavoUrl(url) ? parser(url) : undefined;
  return link?.type === URL_TYPE.DOMAIN ? undefined : link;
};

/** Opens a link of a web page in a screen of the app. False when the web view should load it. */
export const handleWebviewUrl = (url: string, isDetailPage = false): boolean => {
  const link = screenLink(url);
  if (link) void resolver(link.type, link.value, true, isDetailPage);
  return Boolean(link);
};

/** When the first address of a web view belongs to a screen of the app, replaces the web view with that screen. */
export const openInsteadOfBrowser = (url: string): boolean => {
  const link = screenLink(url);
  if (!link || (link.type !== URL_TYPE.DISCOVER && typeof destinationOf(link) !== 'object')) return false;
  // The web view's screen is still sliding in.
  void (async () => {
    const browser = currentPage();
    await Navigator.checkTransition();
    if (browser.isInSight()) await resolver(link.type, link.value);
  })();
  return true;
};
