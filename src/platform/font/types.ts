/** Registers a font file under a name for texts to use. Fails when it can't be read. */
export type LoadFont = (name: string, file: number | string) => Promise<void>;
