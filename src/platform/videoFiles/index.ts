import { createVideoFiles } from './createVideoFiles';

export const videoFiles = createVideoFiles(() => import('react-native-compressor'));
