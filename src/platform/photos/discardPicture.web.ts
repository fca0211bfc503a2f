/** What the browser holds of a chosen file. */
export const discardPicture = (uri: string): void => URL.revokeObjectURL(uri);
