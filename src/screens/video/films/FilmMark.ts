import type { VideoGoods } from '../../../framework/api/records/video';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { isWishing } from '../../../utils/follow/followWishes';
import { toastFailure } from '../../../utils/common/toastFailure';
import type { Films } from './FilmPages';

interface Mark {
  /** What `wishFollow` knows the mark of a video by. */
  nameOf: (film: VideoGoods) => string;
  isSet: (film: VideoGoods) => boolean;
  /** The film as it is shown with the mark, or without it. */
  withMark: (film: VideoGoods, isSet: boolean) => VideoGoods;
  send: (film: VideoGoods, isSet: boolean) => Promise<unknown>;
  failureWords: (isSet: boolean) => string;
}

interface Wish {
  /** What the server holds. */
  held: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

/** A thumb that taps several times means the last tap. */
const QUIET = 1000;

/** A mark that users put on videos: seen at once, sent when the thumb rests, taken back when the server refuses. */
export class FilmMark {
  private readonly wishes = new Map<string, Wish>();

  constructor(private readonly mark: Mark) {}

  isSet(film: VideoGoods): boolean {
    return this.mark.isSet(film);
  }

  set(films: Films, film: VideoGoods, isSet: boolean, delay = QUIET): void {
    const { nameOf } = this.mark;
    const wish = this.wishes.get(nameOf(film)) ?? { held: this.isSet(film) };
    this.wishes.set(nameOf(film), wish);
    clearTimeout(wish.timer);
    const user = Store.get(STATEKEYS.USER_INFO)?.id;
    wish.timer = setTimeout(() => {
      if (Store.get(STATEKEYS.USER_INFO)?.id === user) void this.settle(films, film, isSet, wish);
      else this.wishes.delete(nameOf(film));
    }, delay);
    this.show(films, film, isSet);
  }

  private async settle(films: Films, film: VideoGoods, isSet: boolean, wish: Wish): Promise<void> {
    const { nameOf, send, failureWords } = this.mark;
    const { timer } = wish;
    try {
      if (isSet !== wish.held || isWishing(nameOf(film))) {
        await send(film, isSet);
        // A list that was read again meanwhile has brought the old mark back.
        if (timer === wish.timer) this.show(films, film, isSet);
      }
      wish.held = isSet;
    } catch (error) {
      if (timer !== wish.timer) return;
      this.show(films, film, wish.held);
      toastFailure(error, failureWords(isSet));
    }
    // Until the next tap other lists and other phones know better.
    if (timer === wish.timer) this.wishes.delete(nameOf(film));
  }

  private show(films: Films, { gid }: VideoGoods, isSet: boolean): void {
    const { withMark } = this.mark;
    films.change((rows) =>
      rows.map((row) => (row.gid === gid && this.isSet(row) !== isSet ? withMark(row, isSet) : row)),
    );
  }
}
