import type { VideoFiles, VideoInfo } from './types';

/** The browser compresses nothing: the original is uploaded. */
export const videoFiles = {
  getInfo: (file) =>
    new Promise<VideoInfo>((resolve, reject) => {
      const video = document.createElement('video');
      video.onloadedmetadata = () =>
        resolve({ duration: video.duration, width: video.videoWidth, height: video.videoHeight });
      video.onerror = () => reject(new Error('The video could not be read'));
      video.preload = 'metadata';
      video.src = file;
    }),
  compress: async (file) => file,
} satisfies VideoFiles;
