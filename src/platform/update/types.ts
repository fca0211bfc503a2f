/** Downloads and installs new versions of the app. */
export interface UpdateModule {
  openUpdateURL: (url: string) => Promise<unknown>;
  toAppStore: () => Promise<unknown>;
  /** Downloads a package in the background and returns its path; `onProgress` gets whole percents. */
  download: (url: string, name: string, onProgress: (percent: number) => void) => Promise<string>;
  md5Of: (path: string) => Promise<string>;
  /**
   * Resolves when the system's installer has accepted the package. It wants the permission REQUEST_INSTALL_PACKAGES,
   * which `app.json` must ask for once a screen downloads packages. Until then stores would object to it.
   */
  installApk: (path: string) => Promise<void>;
}
