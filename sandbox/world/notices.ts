/*
 * Holds at most one announcement and one campaign for a world. Both are absent until `announce` or
 * `startCampaign` sets them, and a second call replaces the first entry.
 */
import type { CommonNotice, PromoteNotice } from '@/framework/api/records/notice';
import { area, type World } from './World';

interface Notices {
  /** For everybody, once. */
  announcement?: CommonNotice;
  /** A campaign of the site, again and again. */
  campaign?: PromoteNotice;
}

/** What the app shows at its start; usually nothing. */
export const notices = area((): Notices => ({}));

export const announce = (world: World): void => {
  notices(world).announcement = {
    id: 'spring-break',
    title: '春节发货安排',
    app_content:
      '各市场将于腊月二十六起陆续休市，正月初八恢复发货。休市期间的订单按付款先后依次拿货，请提前安排店铺库存。',
    url: '/pages/wap/faq/detail?id=202007021707101274',
  };
};

export const startCampaign = (world: World): void => {
  // Starting an hour in the past makes the campaign run at once; it ends seven days from now by
  // the world's clock.
  const now = world.clock.now();
  notices(world).campaign = {
    id: 501,
    status: 1,
    startTime: now - 3600,
    endTime: now + 7 * 86400,
    channel: 0,
    type: 1,
    title: '早春上新周',
    content: '万款早春新品，一件也是批发价。',
    picture: '/pictures/banners/campaign-600x800.jpg',
    url: '/pages/search-entry/search-result?keyword=早春',
    cycleTime: 86400,
    siteID: 0,
  };
};
