/** The phone that the app runs on. What it doesn't report is the empty text. */
export interface DeviceInfo {
  os: 'android' | 'ios';
  brand: string;
  model: string;
  systemVersion: string;
  /** Bytes; 0 when unknown. */
  totalMemory: number;
  /** Of the phone's language settings: "CN". */
  country: string;
  /** The same for every start on this phone. */
  getUniqueId: () => Promise<string>;
}
