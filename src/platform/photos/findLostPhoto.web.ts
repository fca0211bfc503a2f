/** Nothing ends a browser's page meanwhile. */
export const findLostPhoto = (): undefined => undefined;
