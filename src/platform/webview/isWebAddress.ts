/**
 * Whether an address can be shown as a page. "javascript:" and the like could run a script as if the app had written
 * it, and "https://ours@theirs" means to deceive.
 */
export const isWebAddress = (url: string): boolean => /^https?:\/\/[^/?#\\@\s]+(?=[/?#]|$)/i.test(url);
