import type { ShownPage } from '../../platform/webview';

const FALLBACK = 'Tavovosk';

/**
 * What the header says: the title that the browser was opened with, for that page; from there on each page's own.
 * Phones name a page by its address until they know better.
 */
export const pageTitle = (given?: string, page?: ShownPage): string => {
  const own = page && !page.url.includes(page.title) ? page.title : '';
  return (page?.canGoBack ? own || given : given || own) || FALLBACK;
};
