/**
 * Some addresses of the platform leave the scheme out, and older ones say http, by which phones load nothing. Where a
 * port is named, as in those of a sandbox, nothing else is spoken.
 */
export const normalizeUrl = (url: string): string => {
  if (url.startsWith('//')) return `https:${url}`;
  return url.replace(/^http:(?=\/\/[^/:]+(\/|$))/i, 'https:');
};
