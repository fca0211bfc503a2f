import type { VideoGoods } from '../../../framework/api/records/video';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { isFollowPending } from '../../../utils/follow/requestFollow';
import { toastFailure } from '../../../utils/common/toastFailure';
import type { VideoList } from './VideoPages';

interface Mark {
  /** What `wishFollow` knows the mark of a video by. */
  nameOf: (video: VideoGoods) => string;
  isSet: (video: VideoGoods) => boolean;
  /** The video as it is shown with the mark, or without it. */
  withMark: (video: VideoGoods, isSet: boolean) => VideoGoods;
  send: (video: VideoGoods, isSet: boolean) => Promise<unknown>;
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
export class VideoMark {
  private readonly wishes = new Map<string, Wish>();

  constructor(private readonly mark: Mark) {}

  isSet(video: VideoGoods): boolean {
    return this.mark.isSet(video);
  }

  set(videos: VideoList, video: VideoGoods, isSet: boolean, delay = QUIET): void {
    const { nameOf } = this.mark;
    const wish = this.wishes.get(nameOf(video)) ?? { held: this.isSet(video) };
    this.wishes.set(nameOf(video), wish);
    clearTimeout(wish.timer);
    const user = Store.get(STATEKEYS.USER_INFO)?.id;
    wish.timer = setTimeout(() => {
      if (Store.get(STATEKEYS.USER_INFO)?.id === user) void this.settle(videos, video, isSet, wish);
      else this.wishes.delete(nameOf(video));
    }, delay);
    this.show(videos, video, isSet);
  }

  private async settle(videos: VideoList, video: VideoGoods, isSet: boolean, wish: Wish): Promise<void> {
    const { nameOf, send, failureWords } = this.mark;
    const { timer } = wish;
    try {
      if (isSet !== wish.held || isFollowPending(nameOf(video))) {
        await send(video, isSet);
        // A list that was read again meanwhile has brought the old mark back.
        if (timer === wish.timer) this.show(videos, video, isSet);
      }
      wish.held = isSet;
    } catch (error) {
      if (timer !== wish.timer) return;
      this.show(videos, video, wish.held);
      toastFailure(error, failureWords(isSet));
    }
    // Until the next tap other lists and other phones know better.
    if (timer === wish.timer) this.wishes.delete(nameOf(video));
  }

  private show(videos: VideoList, { gid }: VideoGoods, isSet: boolean): void {
    const { withMark } = this.mark;
    videos.updateRows((rows) =>
      rows.map((row) => (row.gid === gid && this.isSet(row) !== isSet ? withMark(row, isSet) : row)),
    );
  }
}
