/** Releases the browser's copy of a chosen file. */
export const discardPicture = (uri: string): void => URL.revokeObjectURL(uri);
