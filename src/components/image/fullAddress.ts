/** Some addresses of the platform leave the scheme out. */
export const fullAddress = (url: string): string => (url.startsWith('//') ? `https:${url}` : url);
