/** The properties in an MP4 file's header. */
export interface VideoFacts {
  seconds: number;
  width: number;
  height: number;
}

/** Where the content of a box begins, by its four letters; below 4 when there is none. */
const boxIn = (video: Buffer, name: string, from = 0): number => video.indexOf(name, from, 'latin1') + 4;

/** The displayed size of the first video track: phones record upright videos by rotating the track. */
const sizeIn = (video: Buffer): { width: number; height: number } => {
  for (let track = boxIn(video, 'tkhd'); track > 3; track = boxIn(video, 'tkhd', track)) {
    // In version 1, which the first byte states, three of the numbers are longer.
    const place = track + (video[track] ? 88 : 76);
    if (place + 8 > video.length) break;
    const [width, height] = [video.readUInt16BE(place), video.readUInt16BE(place + 4)];
    const isTurned = video.readInt32BE(place - 36) === 0;
    if (width > 0) return isTurned ? { width: height, height: width } : { width, height };
  }
  return { width: 0, height: 0 };
};

/** Nothing for a file that is no video. */
export const readVideo = (body: Uint8Array): VideoFacts | undefined => {
  const video = Buffer.from(body.buffer, body.byteOffset, body.byteLength);
  const header = boxIn(video, 'mvhd');
  if (header < 4 || video.length < header + 32) return undefined;
  const [scale, duration] = video[header]
    ? [video.readUInt32BE(header + 20), Number(video.readBigUInt64BE(header + 24))]
    : [video.readUInt32BE(header + 12), video.readUInt32BE(header + 16)];
  return { seconds: Math.round(duration / Math.max(1, scale)), ...sizeIn(video) };
};
