/** In this order; a code can begin with several. */
const siteCodes = ['CD', 'ST', 'GZ', 'HZ', 'HD', 'ZZ', 'CS', 'XT', 'JY', 'BAIGOU', 'HLD', 'QZ', 'QH'];

/** An order code without the site that it begins with. */
export const clearOrderCodeSiteShortName = (code: string): string =>
  siteCodes.reduce((rest, site) => (rest.toUpperCase().startsWith(site) ? rest.slice(site.length) : rest), code);
