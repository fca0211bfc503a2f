export interface LocalPicture {
  /** Of a file of the phone. */
  uri: string;
  base64: string;
}

export interface LocalFile {
  uri: string;
  /** The content type with which the storage will serve the file. */
  mimeType: string;
}

export interface FormTarget {
  url: string;
  /** In the order in which the server wants them. */
  fields: readonly (readonly [name: string, value: string])[];
  signal: AbortSignal;
  /** From 0 to 1. */
  onProgress: (share: number) => void;
}

export interface FormPost extends FormTarget {
  picture: LocalPicture;
}

export interface FilePost extends FormTarget {
  file: LocalFile;
}
