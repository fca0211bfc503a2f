/** Links that other apps hand to this one. */
export interface IncomingLinks {
  /** Calls back for each link that comes while the app runs; returns the function that unsubscribes. */
  listen: (onLink: (url: string) => void) => () => void;
  /** The link that started the app. */
  getLaunchLink: () => Promise<string | null>;
}
