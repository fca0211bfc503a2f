import { timeText } from '../world/Clock';
import { findGoods } from '../world/goods/goods';
import { goodsPicture } from '../world/goods/goodsPictures';
import { shareLogs } from '../world/shareLogs';
import { ticketHolder } from '../world/uploadJobs';
import { platforms, shopsOf } from '../world/uploadTools';
import type { World } from '../world/World';
import { cards, escapeHtml, layout } from './layout';
import { uploadScript } from './uploadScript';

interface Job {
  gid?: string;
  channel?: number;
  ticket?: string;
}

const platformName = (channel?: number): string => platforms.find(([code]) => code === channel)?.[1] ?? '网店';

/** A button that sends a message to the app. */
const says = (text: string, data: object): string =>
  `<button data-tell='${JSON.stringify(data)}'>${escapeHtml(text)}</button>`;

/** The page of an upload tool: the goods, the user's shops, and how far it has come. */
export const uploadPage = (world: World, { gid = '', channel, ticket = '' }: Job, more = ''): string => {
  const goods = findGoods(world, gid);
  const user = ticketHolder(world, ticket);
  if (!goods || !user) return layout('一键上传', `<p>请从宝贝页重新打开上传应用</p>${more}${uploadScript}`);
  const shops = shopsOf(user).map(
    (shop, index) =>
      `<p><label><input type="radio" name="shop" value="${escapeHtml(shop)}"${index ? '' : ' checked'}> ${escapeHtml(shop)}</label></p>`,
  );
  return layout(
    `上传到${platformName(channel)}`,
    `<img src="${goodsPicture(goods)}_360x360.jpg" alt="" style="width:96px"><p>${escapeHtml(goods.title)}<br>货号 ${escapeHtml(goods.itemNo)}</p>` +
      `<h2>选择店铺</h2>${shops.join('')}` +
      `<div id="job" data-server="/outside/uploads" data-ticket="${ticket}" data-gid="${goods.gid}" data-channel="${channel}"></div>` +
      `<progress id="bar" value="0" style="width:100%"></progress><p id="told" role="status"></p><p id="failure" role="alert"></p>` +
      `<button id="go">铺货到我的店铺</button>${more}${uploadScript}`,
  );
};

/** The partner uses one address with the page after "#", which servers don't receive. */
export const partnerStart = (): string =>
  `<!doctype html><title>超级店长</title><script>
const [page, query] = location.hash.replace('#/', '').split('?');
location.replace('/pages/partner?page=' + page + '&' + query);
</script>`;

const channels: Record<string, number> = {
  TB: 101,
  TM: 115,
  TT: 113,
  KS: 108,
  PDD: 103,
  DY: 109,
  WXXSD: 117,
  WD: 116,
  WXSPH: 114,
  XHS: 112,
};

const uploadedPage = (world: World, ticket: string): string => {
  const user = ticketHolder(world, ticket);
  const logs = shareLogs(world).filter(({ userId, shop }) => userId === user?.id && shop);
  const rows = logs.slice(0, 20).flatMap(({ gid, shop, channel, time }) => {
    const goods = findGoods(world, gid);
    const note = `${platformName(channel)} ${shop}<br>${timeText(time)}`;
    return goods ? [{ address: '#', picture: goodsPicture(goods), name: goods.title, note }] : [];
  });
  return layout('上货日志', (rows.length > 0 ? cards(rows) : '<p>还没有上货</p>') + close + uploadScript);
};

const close = says('关闭', { lifecycle: 'destroyed' });

/** The pages of the partners' tools, which work by messages to the app. */
export const partnerPage = (world: World, query: URLSearchParams): string => {
  const ticket = query.get('token') ?? '';
  if (query.get('page') === 'puhuoLog') return uploadedPage(world, ticket);
  if (query.get('page') === 'puhuoSetting') {
    const fields = ['标题前缀', '加价比例(%)'].map((name) => `<p><label>${name} <input></label></p>`);
    return layout('铺货设置', fields.join('') + says('保存', { lifecycle: 'destroyed' }) + uploadScript);
  }
  const channel = channels[query.get('toPlatform') ?? ''];
  const more = says('在浏览器中授权', { openBrowser: '/pages/wap/faq/index' }) + close;
  return uploadPage(world, { gid: query.get('itemIds') ?? '', channel, ticket }, more);
};
