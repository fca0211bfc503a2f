/** The content type of what the storage needn't know. */
export const PLAIN = 'application/octet-stream';

export interface LocalFile {
  uri: string;
  /** The content type with which the storage will serve the file. */
  mimeType?: string;
}

export interface FormTarget {
  url: string;
  /** In the order in which the server wants them. */
  fields: readonly (readonly [name: string, value: string])[];
  signal: AbortSignal;
  /** From 0 to 1. */
  onProgress: (share: number) => void;
}

export interface FilePost extends FormTarget {
  file: LocalFile;
}
