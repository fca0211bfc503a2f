import type { IncomingLinks } from './types';

/** No app hands links to a browser. Instead: `window.dispatchEvent(new CustomEvent('link', { detail: url }))`. */
export const incomingLinks = {
  listen: (onLink) => {
    const onLinkEvent = (event: Event): void => onLink(String((event as CustomEvent<string>).detail));
    window.addEventListener('link', onLinkEvent);
    return () => window.removeEventListener('link', onLinkEvent);
  },
  getLaunchLink: async () => null,
} satisfies IncomingLinks;
