export interface LocalPicture {
  /** Of a file of the phone. */
  uri: string;
  base64: string;
}

export interface FormPost {
  url: string;
  /** In the order in which the server wants them. */
  fields: readonly (readonly [name: string, value: string])[];
  picture: LocalPicture;
  signal: AbortSignal;
  /** From 0 to 1. */
  onProgress: (share: number) => void;
}
