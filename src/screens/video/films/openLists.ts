import type { ParamsOf } from '../../../framework/navigation/ScreenParams';
import type { Films } from './FilmPages';

export type FilmSource = ParamsOf<'ROUTES_VIDEO_PLAY_PAGE'>['videoFrom'];

const lists = new Map<FilmSource, Films>();

/** While a list is on a screen, the player can play it. The result ends that. */
export const openList = (source: FilmSource, films: Films): (() => void) => {
  lists.set(source, films);
  return () => {
    if (lists.get(source) === films) lists.delete(source);
  };
};

export const listOf = (source: FilmSource | undefined): Films | undefined => source && lists.get(source);
