export interface NetworkState {
  /** Among others "wifi", "cellular", "none" and "unknown". */
  type: string;
  isConnected: boolean | null;
}

/** The phone's network connection. */
export interface NetworkInfo {
  getState: () => Promise<NetworkState>;
  /** Calls back at every change; returns the function that unsubscribes. */
  subscribe: (listener: (state: NetworkState) => void) => () => void;
}
