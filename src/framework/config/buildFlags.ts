declare global {
  /** At most one is true; builds for other environments have none. */
  var __DEVELOPMENT__: boolean;
  var __PROD__: boolean;
  var __RELEASE__: boolean;
  /** For tools that look up the app's calls in the interface documentation. */
  var __RAP__: object | null;
  var __RAP_MAP__: object | undefined;
  var __API_HOST__: object | undefined;
}

export const setBuildFlags = (env: string): void => {
  globalThis.__DEVELOPMENT__ = ['development', 'develop', 'debug'].includes(env);
  globalThis.__PROD__ = env === 'production';
  globalThis.__RELEASE__ = env === 'release';
};
