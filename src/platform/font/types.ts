/** Makes a font file known to texts by a name. Fails when it can't be read. */
export type LoadFont = (name: string, file: number | string) => Promise<void>;
