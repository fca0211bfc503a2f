import type { ParamsOf } from '../../../framework/navigation/ScreenParams';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { eventSubject } from '../../../utils/follow/followEvents';
import type { Films } from './FilmPages';

export type FilmSource = ParamsOf<'ROUTES_VIDEO_PLAY_PAGE'>['videoFrom'];

const lists = new Map<FilmSource, Films>();

/** Goods are collected on their own page, too. */
const followCollecting = (films: Films): (() => void) =>
  eventSubject.subscribe(({ type, data: { followState, goodsIDs = [] } }) => {
    if (type !== STATEKEYS.USER_COLLECTS_GOODS) return;
    const gids = [goodsIDs].flat().map(String);
    films.change((rows) =>
      rows.map((row) => (gids.includes(String(row.gid)) ? { ...row, favourite_status: followState ? 1 : 0 } : row)),
    );
  }).unsubscribe;

/** While a list is on a screen, the player can play it. The result ends that. */
export const openList = (source: FilmSource, films: Films): (() => void) => {
  lists.set(source, films);
  const stop = followCollecting(films);
  return () => {
    stop();
    if (lists.get(source) === films) lists.delete(source);
  };
};

export const listOf = (source: FilmSource | undefined): Films | undefined => source && lists.get(source);
