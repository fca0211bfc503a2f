/** Downloads and installs new versions of the app. */
export interface UpdateModule {
  openUpdateURL: (url: string) => Promise<unknown>;
  toAppStore: () => Promise<unknown>;
  /** Downloads a package in the background and returns its path; `onProgress` gets whole percents. */
  download: (url: string, name: string, onProgress: (percent: number) => void) => Promise<string>;
  md5Of: (path: string) => Promise<string>;
  /** Fulfils when the system's installer has taken the package. */
  installApk: (path: string) => Promise<void>;
}
