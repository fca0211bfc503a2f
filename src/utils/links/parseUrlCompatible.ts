/** Reads links of the old form: ".../shop/123.htm" becomes {shop: "123"}. */
export const parseUrlCompatible = (url: string): Record<string, string> => {
  const path = /\/(?=[sc|]).*$/.exec(url.trim().replace('://', '').replaceAll('.htm', ''))?.[0] ?? '';
  const [key, value = ''] = path.replace(/^\//, '').split('/');
  return key ? { [key]: value } : {};
};
