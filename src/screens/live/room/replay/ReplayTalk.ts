import { ApiClient } from '../../../../framework/api/ApiClient';
import type { CommentLog } from '../CommentLog';
import { ReplayComments } from './ReplayComments';

/** Lets people talk again as they did in the recorded show. */
export class ReplayTalk {
  private said = new ReplayComments();

  constructor(private readonly log: CommentLog) {}

  begin = (live_id: number, start: number): void => {
    void this.said.load(live_id, start);
    // Only counts.
    ApiClient.live.postReplay({ live_id }).catch((error: unknown) => console.log('回放未计数', error));
  };

  follow = (time: number): void => this.log.addMsg(this.said.at(time));

  stop = (): void => this.said.stop();
}
