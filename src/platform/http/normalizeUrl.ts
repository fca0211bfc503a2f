/**
 * Some addresses of the platform leave the scheme out, and older ones say http, which phones refuse to load. An address
 * with a port, such as a sandbox's, stays http.
 */
export const normalizeUrl = (url: string): string => {
  if (url.startsWith('//')) return `https:${url}`;
  return url.replace(/^http:(?=\/\/[^/:]+(\/|$))/i, 'https:');
};
