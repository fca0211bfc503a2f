import { ApiClient } from '../../../framework/api/ApiClient';
import type { NewsPost } from '../../../framework/api/records/post';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import type { PageOf } from '../../../parts/list/Pages';
import { PostPages } from '../../../parts/posts/PostPages';
import { askAgain } from '../../../utils/common/askAgain';

interface Search {
  keyword: string;
  /** Those of the acting stall. */
  isOwn: boolean;
}

const RECOMMENDED = 1;

const search = ({ keyword, isOwn }: Search, page: number) => {
  if (!isOwn) return ApiClient.news.getCircleList({ keyword, page, type: RECOMMENDED });
  return ApiClient.news.getMyCircleList({ keyword, page, sid: Store.get(STATEKEYS.USER_SHOP_INFO)?.sid });
};

/** Posts by item number or title. */
export class FoundPosts extends PostPages<Search> {
  protected override readonly failureWords = '获取失败';

  protected override async fetchPosts(page: number, choice: Search): Promise<PageOf<NewsPost>> {
    const { data } = await askAgain(() => search(choice, page));
    return { rows: data.items, isLast: data.items.length === 0 };
  }
}
