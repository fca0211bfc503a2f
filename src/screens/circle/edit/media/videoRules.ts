import type { PixelSize } from '@/platform/videoFiles/types';

const MAX_BYTES = 100_000_000;
/** Seconds. */
const DURATION_LIMIT = 61;
/** Pixels of the shorter side once the video is compressed. */
const SHORT_SIDE = 720;

/** Why a video can't be posted, or nothing. */
export const validateVideo = ({ size, duration }: { size: number; duration: number }): string | undefined => {
  if (size > MAX_BYTES) return '源视频最大不能超过100MB，请压缩后上传';
  if (duration < 0 || duration >= DURATION_LIMIT) return '源视频时长需小于等于60秒（建议尺寸比例为1:1）';
  return undefined;
};

export const getCompressSize = ({ width, height }: PixelSize): PixelSize => {
  const scale = SHORT_SIDE / Math.min(width, height);
  return { width: width * scale, height: height * scale };
};
