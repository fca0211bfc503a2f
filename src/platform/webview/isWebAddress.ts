/**
 * Whether an address can be shown as a page. "javascript:" and the like could run a script with the app's rights, and
 * "https://ours@theirs" hides the real host.
 */
export const isWebAddress = (url: string): boolean => /^https?:\/\/[^/?#\\@\s]+(?=[/?#]|$)/i.test(url);
