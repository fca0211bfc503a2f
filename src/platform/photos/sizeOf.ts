import { File } from 'expo-file-system';

/** In bytes. Android reports the size of the original, not that of the smaller copy which it returns. */
export const sizeOf = ({ uri }: { uri: string }): number => new File(uri).size;
