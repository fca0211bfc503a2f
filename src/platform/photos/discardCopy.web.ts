/** Releases the browser's copy of a chosen file. */
export const discardCopy = (uri: string): void => URL.revokeObjectURL(uri);
