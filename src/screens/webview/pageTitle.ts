import type { ShownPage } from '@/platform/webview';

const FALLBACK = 'Tavovosk';

/**
 * The header's title: the one that the browser was opened with for the first page, then each page's own. Phones report
 * a page's address as its title until it has loaded.
 */
export const pageTitle = (initialTitle?: string, page?: ShownPage): string => {
  const pageOwnTitle = page && !page.url.includes(page.title) ? page.title : '';
  return (page?.canGoBack ? pageOwnTitle || initialTitle : initialTitle || pageOwnTitle) || FALLBACK;
};
