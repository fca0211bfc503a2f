import { ApiClient } from '../../../../framework/api/ApiClient';
import type { NewsPost, NewsPostBody, NewsPostStatus } from '../../../../framework/api/records/post';
import { RequestError } from '../../../../framework/api/RequestError';
import { toRequestError } from '../../../../framework/api/toRequestError';
import { askAgain } from '../../../../utils/common/askAgain';
import { readClockLead } from '../../../../utils/date/serverClock';

interface Attempt {
  body: NewsPostBody;
  /** By the phone's clock, in seconds. */
  begun: number;
}

/** Clocks tell whole seconds. */
const ROUNDING = 2;

/** What an attempt has brought about. Stalls post the same again on other days: only what is as new as it counts. */
const findPosted = async ({ body, begun }: Attempt): Promise<NewsPost | undefined> => {
  const [lead, { data }] = await Promise.all([
    readClockLead(),
    ApiClient.news.getMyCircleList({ page: 1, circle_status: '0' }),
  ]);
  return data.items.find(
    ({ created_ts, shop_id, title, item_no }) =>
      created_ts >= begun - lead - ROUNDING &&
      Number(shop_id) === body.shop_id &&
      title === body.title &&
      item_no === body.item_no,
  );
};

interface Saved {
  check_status?: NewsPostStatus;
}

/** How the post's review stands. Some that are refused come as a failure, and bring it all the same. */
const statusIn = async (answer: Promise<{ data: Saved | null }>): Promise<NewsPostStatus> => {
  const { data, failure } = await answer.then(
    (given) => ({ data: given.data, failure: new RequestError({}) }),
    (error: unknown) => ({ data: toRequestError(error).data as Saved | undefined, failure: error }),
  );
  if (!data?.check_status) throw failure;
  return data.check_status;
};

/**
 * Brings one post to the platform, once, however often its answer gets lost: the server posts again whatever it is sent
 * again. What has arrived after all is edited by further attempts.
 */
export class PostSending {
  /** Nobody knows what has become of it. */
  private unclear?: Attempt;

  constructor(private postId?: number) {}

  async send(body: NewsPostBody): Promise<NewsPostStatus> {
    if (this.unclear) {
      const { body: sent } = this.unclear;
      const status = await this.look(this.unclear);
      if (status && JSON.stringify(sent) === JSON.stringify(body)) return status;
    }
    return this.postId === undefined ? this.publish(body) : this.edit(this.postId, body);
  }

  private async edit(circle_id: number, body: NewsPostBody): Promise<NewsPostStatus> {
    // The same once more changes nothing.
    return statusIn(askAgain(() => ApiClient.news.postEditCircle({ circle_id, ...body })));
  }

  private async publish(body: NewsPostBody): Promise<NewsPostStatus> {
    const attempt = { body, begun: Date.now() / 1000 };
    try {
      return await statusIn(ApiClient.news.postCircleList(body));
    } catch (error) {
      this.unclear = attempt;
      const status = await this.look(attempt).catch(() => undefined);
      if (status) return status;
      throw error;
    }
  }

  private async look(attempt: Attempt): Promise<NewsPostStatus | undefined> {
    const post = await askAgain(() => findPosted(attempt));
    this.unclear = undefined;
    this.postId = post?.id;
    return post?.check_status;
  }
}
