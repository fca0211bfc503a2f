import { settings } from '@/framework/config/settings';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { siteAddress } from '@/utils/links/platformSites';

const INDEX = '/wap/faq/index';
const list = (id: number): string => `/wap/faq/list?id=${id}`;
const article = (id: string): string => `/wap/faq/detail?id=${id}`;

/** Used for keys that the platform has no page for. */
const pages: Record<string, readonly [title: string, path: string]> = {
  help_center: ['帮助中心', INDEX],
  daifa_service: ['代发服务介绍', list(77)],
  daifa_common_issue: ['代发常见问题', list(78)],
  daifa_service_rules: ['代发服务质检规则', article('202411050911059691')],
  return_common_issue: ['退货常见问题', list(79)],
  market_return_rule: ['市场退货规则', list(80)],
  shop_return_rule: ['档口退货规则', article('202408271108467850')],
  refund_desc: ['退款说明', list(89)],
  share_goods: ['如何分享商品', article('201802020502363976')],
  share_shop: ['如何分享档口信息', article('201802020502328653')],
  daifa_service_protocol: ['Tavo货源代发服务协议', article('201807071507335097')],
  feedback: ['意见反馈', '/feedback'],
  share_wechat: ['朋友圈分享教程', article('201810101310301763')],
};

const onSite = (path: string): string => siteAddress('newsHost') + path;

interface Entry {
  title?: string;
  url?: string;
}

const builtIn = (nav: string): Entry => {
  const [title, path] = Object.hasOwn(pages, nav) ? (pages[nav] ?? []) : [];
  if (!path) return {};
  return { title, url: (nav === 'feedback' && settings.feedbackForm) || onSite(path) };
};

/** Title and address of a help page. Unknown keys lead to the index. */
export const helpEntry = (nav = 'help_center'): { title: string; url: string } => {
  const { title, url } = Store.get(STATEKEYS.COMMON_URL)?.[nav] ?? builtIn(nav);
  return { title: title || 'Tavovosk', url: url || onSite(INDEX) };
};

/** What people agree to when they cancel their account. */
export const cancellationNotice = (): { title: string; url: string } => ({
  title: 'Tavo网用户注销须知',
  url: onSite(article('202112011012467910')),
});
