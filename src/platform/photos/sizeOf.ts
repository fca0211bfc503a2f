import { File } from 'expo-file-system';
import type { ImagePickerAsset } from 'expo-image-picker';

/** In bytes. Android reports the size of the original, not that of the smaller copy which it returns. */
export const sizeOf = ({ uri }: ImagePickerAsset): number => new File(uri).size;
