import { File } from 'expo-file-system';
import type { ImagePickerAsset } from 'expo-image-picker';

/** In bytes. Android tells the size of the original, not that of the smaller copy which it hands over. */
export const sizeOf = ({ uri }: ImagePickerAsset): number => new File(uri).size;
