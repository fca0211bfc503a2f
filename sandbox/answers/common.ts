/*
 * Answers what the whole app shares: the dictionary of choices and labels, the services, the
 * addresses of general pages, the upload links of a goods and the platform's notice. The
 * dictionary and the service list are built once, when the module loads, and every call gets those
 * same objects. Only the upload links need a signed-in user, and only they and the notice read the
 * world.
 */
import type { Dictionary, StallService } from '@/framework/api/records/dictionary';
import { colours } from '../world/goods/colours';
import { findGoods } from '../world/goods/goods';
import { goodsFeatures } from '../world/goods/goodsFeatures';
import { returnPermission } from '../world/legacyOrders/returnPermission';
import { notices } from '../world/notices';
import { services } from '../world/stalls/services';
import { sites, YOUNG_SITE } from '../world/sites';
import { allSizes } from '../world/goods/sizes';
import { topCategories } from '../world/goods/categories';
import { openTicket } from '../world/uploadJobs';
import { platforms } from '../world/uploadTools';
import { signedIn, type Answers } from './answer';

/**
 * Takes the part of the file name that differs, so "service-3" gives
 * /pictures/banners/icon-service-3-96x96.jpg.
 */
const icon = (name: string): string => `/pictures/banners/icon-${name}-96x96.jpg`;

/**
 * Used twice, as the dictionary's service field and as the whole reply for the key "service", so
 * the two can't differ.
 */
const stallServices: StallService[] = services.map(({ id, title, promise }) => ({
  id,
  icon: icon(`service-${id}`),
  title,
  desc: promise,
}));

/**
 * Much of it is derived from the world's own tables, such as services, colours, sizes and
 * platforms, so an addition there shows up here without an edit. The video sites are all sites but
 * YOUNG_SITE. Since the object is shared between calls, a change made to it by one caller would be
 * seen by the next.
 */
const dictionary: Dictionary = {
  service: stallServices,
  service_by_site: {},
  main_product: topCategories.map(({ cid, name }) => ({ cid, display_name: name })),
  order_son_status: [],
  onekey_type: platforms.map(([id, title]) => ({ id, title })),
  color: Object.fromEntries(colours.entries()),
  size: [...allSizes],
  price_range: [
    { range: '0-30', desc: '30%的选择' },
    { range: '30-60', desc: '35%的选择' },
    { range: '60-100', desc: '20%的选择' },
    { range: '100-200', desc: '12%的选择' },
    { range: '200-500', desc: '3%的选择' },
  ],
  order_refund_reason: ['质量问题', '尺码不合适', '颜色与图片不符', '发错货', '买家不想要了', '其他'],
  video_open_site: sites.map(({ zdid }) => zdid).filter((zdid) => zdid !== YOUNG_SITE),
  feature: goodsFeatures.map(({ key, title }) => ({ key, title, feature: '1' })),
  links: {
    wechat: { name: '微信', url: 'weixin://' },
    qq: { name: 'QQ', url: 'mqqwpa://im/chat?chat_type=wpa&version=1&src_type=web&uin=' },
    QianNiu: { name: '千牛', url: 'qianniu://' },
    WangXin: { name: '旺信', url: 'wangx://' },
    cs: { url: '/pages/keqq', redirectType: 'web' },
    taobao: {
      itemUrl: 'https://item.taobao.com/item.htm?id=',
      shopUrl: 'https://store.taobao.com/shop/view_shop.htm?id=',
    },
  },
  live_socket_url: '/sockets/live',
  return_need_apply: returnPermission,
};

const faq = (title: string, id: string) => ({ title, url: `/pages/wap/faq/detail?id=${id}` });

export const common: Answers<'common'> = {
  // The key "service" gets the bare list; any other key, or none, gets the complete dictionary
  // rather than the part it names.
  getDictionary: (_world, { key }) => (key === 'service' ? stallServices : dictionary),
  getServiceDictionary: () => ({
    items: services.map(({ id, title, promise, details }) => ({
      value: id,
      text: title,
      illustrate: { promise, details },
    })),
  }),
  getCommonUrl: () => ({
    user_agreement: faq('用户服务协议', '202007021707101274'),
    privacy_policy: faq('隐私政策', '202507301507313810'),
    privacy_personal: faq('个人信息收集清单', '202507301507313811'),
    privacy_sdk: faq('第三方信息共享清单', '202507301507313812'),
    app_download: { title: '下载Tavo货源', url: '/pages/app' },
  }),
  getUploadUrl: (world, { goods_id }, caller) => {
    const goods = findGoods(world, goods_id);
    // This comes before the sign-in check, so an unknown goods gives an empty list even to a
    // guest, and no ticket is opened for it.
    if (!goods) return [];
    // One ticket is opened per call and all the links carry it; they differ only in channel, title
    // and picture.
    const ticket = openTicket(world, signedIn(caller));
    return platforms.map(([channel, title, colour]) => ({
      channel,
      title,
      icon_url: `/pictures/marks/${title}/${colour}.png`,
      upload_url: `/pages/upload?channel=${channel}&gid=${goods.gid}&token=${ticket}`,
    }));
  },
  /** Announcements are for the whole platform, site "0". */
  getCommonNotice: (world, { zdid }) => (zdid === '0' ? notices(world).announcement : undefined) ?? {},
};
