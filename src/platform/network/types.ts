export interface NetworkState {
  /** Among others "wifi", "cellular", "none" and "unknown". */
  type: string;
  isConnected: boolean | null;
}

/** What the phone is connected with. */
export interface NetworkInfo {
  getState: () => Promise<NetworkState>;
  /** Hands over every change; the result ends that. */
  subscribe: (listener: (state: NetworkState) => void) => () => void;
}
