import type { ShownPage } from '../../platform/webview';

const FALLBACK = 'Tavovosk';

/**
 * What the header says: the title that the browser was opened with, for that page; from there on each page's own.
 * Phones name a page by its address until they know better.
 */
export const pageTitle = (initialTitle?: string, page?: ShownPage): string => {
  const pageOwnTitle = page && !page.url.includes(page.title) ? page.title : '';
  return (page?.canGoBack ? pageOwnTitle || initialTitle : initialTitle || pageOwnTitle) || FALLBACK;
};
