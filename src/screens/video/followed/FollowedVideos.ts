import { ApiClient } from '@/framework/api/ApiClient';
import type { VideoGoods } from '@/framework/api/records/video';
import type { PageOf } from '@/parts/list/Pages';
import { currentSite } from '@/utils/market/currentSite';
import { VideoPages } from '../list/VideoPages';

/** The videos of the categories that the user follows. */
export class FollowedVideos extends VideoPages {
  protected override async fetchPage(page: number): Promise<PageOf<VideoGoods>> {
    const asked = { siteId: currentSite(), page };
    const { productList: rows } = (await ApiClient.video.getFollowVideoList(asked, { isGotoLogin: false })).data;
    return { rows, isLast: rows.length === 0 };
  }
}
