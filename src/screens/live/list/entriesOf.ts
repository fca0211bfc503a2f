import type { LiveRoom } from '@/framework/api/records/live';
import type { Promoted, RoomsView } from './LiveRooms';

export type Entry =
  | { kind: 'onAir' | 'row'; key: string; room: LiveRoom }
  | { kind: 'promoted'; key: string; promoted: Promoted }
  | { kind: 'title'; key: string; title: string };

const withTitle = (title: string, rooms: readonly LiveRoom[]): Entry[] =>
  rooms.length > 0
    ? [
        { kind: 'title', key: title, title },
        ...rooms.map((room) => ({ kind: 'row', key: `${title} ${room.id}`, room }) as const),
      ]
    : [];

/** The page's entries from top to bottom; empty if there are only promoted rooms. */
export const entriesOf = ({ onAir = [], promoted = [], planned = [], rows }: RoomsView): readonly Entry[] => {
  if (onAir.length + planned.length + rows.length === 0) return [];
  return [
    ...onAir.map((room) => ({ kind: 'onAir', key: `onAir ${room.id}`, room }) as const),
    ...promoted.map((one) => ({ kind: 'promoted', key: `promoted ${one.live_id}`, promoted: one }) as const),
    ...withTitle('即将开始', planned),
    ...withTitle('精彩回放', rows),
  ];
};
