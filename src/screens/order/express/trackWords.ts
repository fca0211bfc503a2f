import type { ExpressTrackEntry, ExpressTrackInfo } from '../../../framework/api/records/express';
import { ExpressStatusMAP } from '../../../framework/config/enums/propTypes';

export const NO_TRACKS = '暂无物流信息';

export const stateOf = (info?: ExpressTrackInfo): string => {
  const state = info?.result?.deliverystatus;
  return (state && ExpressStatusMAP.get(state)) || NO_TRACKS;
};

/** The latest first; only an answer with "0" has any. */
export const entriesOf = (info?: ExpressTrackInfo): readonly ExpressTrackEntry[] =>
  info?.status === '0' ? info.result.list : [];

/** Cuts a text into words and phone numbers: every eleven digits in a row are one. */
export const cutPhones = (text: string): { text: string; isPhone: boolean }[] =>
  text
    .split(/(\d{11})/)
    .map((part, place) => ({ text: part, isPhone: place % 2 === 1 }))
    .filter((part) => part.text !== '');

export const isSignedFor = ({ status }: ExpressTrackEntry): boolean => (status.split(',')[0] ?? '').includes('签收');
