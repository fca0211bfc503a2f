import { ApiClient } from '../../../../framework/api/ApiClient';
import type { CommentLog } from '../CommentLog';
import { ReplayComments } from './ReplayComments';

/** Replays the comments of a recorded room in time with its video. */
export class ReplayChat {
  private comments = new ReplayComments();

  constructor(private readonly log: CommentLog) {}

  start = (live_id: number, start: number): void => {
    void this.comments.load(live_id, start);
    // Counts the replay's views.
    ApiClient.live.postReplay({ live_id }).catch((error: unknown) => console.log('回放未计数', error));
  };

  showCommentsAt = (time: number): void => this.log.addMsg(this.comments.at(time));

  stop = (): void => this.comments.stop();
}
