/** What an MP4 file says of itself in its first boxes. */
export interface FilmFacts {
  seconds: number;
  width: number;
  height: number;
}

/** Where the content of a box begins, by its four letters; below 4 when there is none. */
const boxIn = (film: Buffer, name: string, from = 0): number => film.indexOf(name, from, 'latin1') + 4;

/** The size of the first track with a picture, as it is to be seen: phones film upright by turning the track. */
const sizeIn = (film: Buffer): { width: number; height: number } => {
  for (let track = boxIn(film, 'tkhd'); track > 3; track = boxIn(film, 'tkhd', track)) {
    // The longer form, which the first byte tells, has three longer numbers.
    const place = track + (film[track] ? 88 : 76);
    if (place + 8 > film.length) break;
    const [width, height] = [film.readUInt16BE(place), film.readUInt16BE(place + 4)];
    const isTurned = film.readInt32BE(place - 36) === 0;
    if (width > 0) return isTurned ? { width: height, height: width } : { width, height };
  }
  return { width: 0, height: 0 };
};

/** Nothing for a file that is no film. */
export const readFilm = (body: Uint8Array): FilmFacts | undefined => {
  const film = Buffer.from(body.buffer, body.byteOffset, body.byteLength);
  const header = boxIn(film, 'mvhd');
  if (header < 4 || film.length < header + 32) return undefined;
  const [scale, duration] = film[header]
    ? [film.readUInt32BE(header + 20), Number(film.readBigUInt64BE(header + 24))]
    : [film.readUInt32BE(header + 12), film.readUInt32BE(header + 16)];
  return { seconds: Math.round(duration / Math.max(1, scale)), ...sizeIn(film) };
};
