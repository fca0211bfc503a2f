import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import type { LiveComment } from '../CommentLog';
import { toComment } from '../toComment';

const PAGE_SIZE = 2000;

/** The comments of a recorded room, by second. */
export class ReplayComments {
  private bySecond = new Map<number, LiveComment[]>();
  private lastSecond = -1;
  private run = {};

  stop = (): void => {
    this.run = {};
    this.bySecond.clear();
    this.lastSecond = -1;
  };

  /** The pages come one after the other while the show already plays. */
  load = async (live_id: number, start: number): Promise<void> => {
    this.stop();
    const { run } = this;
    try {
      for (let page = 1, hasMore = true; hasMore; page += 1) {
        const { data } = await ApiClient.live.getLiveComment({ live_id, start, pageSize: PAGE_SIZE, page });
        if (run !== this.run) return;
        for (const row of data.items) {
          const second = Math.round(row.created - start);
          this.bySecond.set(second, [...(this.bySecond.get(second) ?? []), toComment(row)]);
        }
        hasMore = data.items.length > 0 && page * (data.pageSize || PAGE_SIZE) < data.total;
      }
    } catch (error) {
      if (run === this.run) Toast.fail(friendlyTipsForError(error, '评论加载失败'), 2);
    }
  };

  /** The comments of a second; empty when they were already returned. */
  at = (time: number): readonly LiveComment[] => {
    const second = Math.round(time);
    if (time === 0 || second === this.lastSecond) return [];
    this.lastSecond = second;
    return this.bySecond.get(second) ?? [];
  };
}
