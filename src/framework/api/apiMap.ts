import * as apiMap from './namespaces';

/** Every call of the app to the platform, by namespace. */
export { apiMap };

export type ApiMap = typeof apiMap;
