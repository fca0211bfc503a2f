import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/*
 * A live stream and its recording, made of four segments of two seconds. Nothing is encoded at run time: each
 * repetition only gets later timestamps, so that the player sees one continuous stream.
 */

const SECONDS = 2;
/** Segments that a playlist names at a time. */
const WINDOW = 6;
/** Ticks per second of the picture's track and of the sound's. */
const TIMESCALES: Record<number, number> = { 1: 12800, 2: 48000 };

const folder = join(process.cwd(), 'sandbox/videos/live');
const read = (name: string): Buffer => readFileSync(join(folder, name));

let files: { init: Buffer; parts: Buffer[] } | undefined;
const loaded = () => (files ??= { init: read('init.mp4'), parts: [0, 1, 2, 3].map((number) => read(`${number}.m4s`)) });

/** The stored segments have the timestamps of the second of three rounds. */
const segment = (number: number): Buffer => {
  const { parts } = loaded();
  const file = parts[number % parts.length] as Buffer;
  const part = Buffer.from(file.subarray(file.indexOf('moof') - 4));
  const later = (Math.floor(number / parts.length) - 1) * parts.length * SECONDS;
  part.writeUInt32BE(number + 1, part.indexOf('mfhd') + 8);
  for (let at = part.indexOf('tfdt'); at > 0 && at < part.indexOf('mdat'); at = part.indexOf('tfdt', at + 4)) {
    const track = part.readUInt32BE(part.lastIndexOf('tfhd', at) + 8);
    part.writeBigUInt64BE(part.readBigUInt64BE(at + 8) + BigInt(later * (TIMESCALES[track] ?? 0)), at + 8);
  }
  return part;
};

/** A whole recording as one file, which says how long it is. */
const recording = (seconds: number): Buffer => {
  const init = Buffer.from(loaded().init);
  const header = init.indexOf('mvhd') + 4;
  init.writeUInt32BE(seconds * init.readUInt32BE(header + 12), header + 16);
  return Buffer.concat([init, ...Array.from({ length: seconds / SECONDS }, (_, number) => segment(number))]);
};

const playlist = (from: number, to: number, isOver: boolean, startedAt?: number): string => {
  const timeOf = (number: number): string[] =>
    startedAt === undefined
      ? []
      : [`#EXT-X-PROGRAM-DATE-TIME:${new Date(startedAt + number * SECONDS * 1000).toISOString()}`];
  const segments = Array.from({ length: to - from }, (_, index) => from + index);
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${SECONDS}`,
    `#EXT-X-MEDIA-SEQUENCE:${from}`,
    '#EXT-X-MAP:URI="init.mp4"',
    ...segments.flatMap((number) => [...timeOf(number), `#EXTINF:${SECONDS},`, `${number}.m4s`]),
    ...(isOver ? ['#EXT-X-ENDLIST'] : []),
    '',
  ].join('\n');
};

export type StreamState = 'on' | 'stalled' | 'over';

/** The stream of one room. It runs from the start, and can be paused, resumed and ended. */
export class Stream {
  /** Milliseconds recorded until `since`. A room that opens has a full window at once. */
  private recorded = WINDOW * SECONDS * 1000;
  private since = Date.now();
  private state: StreamState = 'on';

  private length(): number {
    return this.recorded + (this.state === 'on' ? Date.now() - this.since : 0);
  }

  turn(state: StreamState): void {
    this.recorded = this.length();
    this.since = Date.now();
    this.state = state;
  }

  playlist(): string {
    const to = Math.floor(this.length() / SECONDS / 1000);
    return playlist(to - WINDOW, to, this.state === 'over', Date.now() - this.length());
  }
}

/** Rounded up to whole segments. */
export const recordedSeconds = (seconds: number): number => Math.max(1, Math.ceil(seconds / SECONDS)) * SECONDS;

/** "init.mp4", "17.m4s", "replay-600.m3u8" or "replay-600.mp4": what every room has in common. */
export const streamFile = (name: string): string | Uint8Array | undefined => {
  const [, number] = /^(\d{1,9})\.m4s$/.exec(name) ?? [];
  if (number) return segment(Number(number));
  const [, seconds, kind] = /^replay-(\d{1,4})\.(m3u8|mp4)$/.exec(name) ?? [];
  if (seconds) {
    const length = recordedSeconds(Number(seconds));
    return kind === 'mp4' ? recording(length) : playlist(0, length / SECONDS, true);
  }
  return name === 'init.mp4' ? loaded().init : undefined;
};
