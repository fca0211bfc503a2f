/** Links that other apps hand to this one. */
export interface IncomingLinks {
  /** Calls back for each link that comes while the app runs; the result ends that. */
  listen: (onLink: (url: string) => void) => () => void;
  /** The link that started the app. */
  getLaunchLink: () => Promise<string | null>;
}
