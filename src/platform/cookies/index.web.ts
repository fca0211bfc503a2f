import type { CookieStore } from './types';

const write = (name: string, rest: string): void => {
  // oxlint-disable-next-line unicorn/no-document-cookie
  document.cookie = `${name}=${rest}; path=/`;
};

/** A page may only set cookies of its own host, whose ports share them: others are left out. */
export const cookieStore = {
  set: async (origin, name, value) => {
    if (new URL(origin).hostname === location.hostname) write(name, encodeURIComponent(value));
  },
  clearAll: async () => {
    for (const pair of document.cookie.split(';')) write(pair.split('=')[0]?.trim() ?? '', '; max-age=0');
  },
} satisfies CookieStore;
