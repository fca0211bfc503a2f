import { ApiClient } from '../../../../framework/api/ApiClient';
import type { CommentLog } from '../CommentLog';
import { ReplayComments } from './ReplayComments';

/** Lets people talk again as they did in the recorded show. */
export class ReplayChat {
  private comments = new ReplayComments();

  constructor(private readonly log: CommentLog) {}

  start = (live_id: number, start: number): void => {
    void this.comments.load(live_id, start);
    // Only counts.
    ApiClient.live.postReplay({ live_id }).catch((error: unknown) => console.log('回放未计数', error));
  };

  showCommentsAt = (time: number): void => this.log.addMsg(this.comments.at(time));

  stop = (): void => this.comments.stop();
}
