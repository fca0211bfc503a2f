import { findGoods } from '../world/goods/goods';
import { layout } from './layout';
import type { World } from '../world/World';

/** What a partner's upload tool tells the app, by the button that does it. */
const says = (text: string, data: object): string =>
  `<button onclick='postMessage(${JSON.stringify({ data })}, "*")'>${text}</button>`;

/** The upload tools: the platform's own, and a partner's that hands over and closes by messages. */
export const uploadPage = (world: World, gid: string): string =>
  layout(
    '一键上传',
    `<p>${findGoods(world, gid)?.title ?? '请选择要上传的宝贝'}</p>` +
      says('铺货到我的店铺', { distribution: 1 }) +
      says('在浏览器中授权', { openBrowser: '/pages/wap/faq/index' }) +
      says('完成', { lifecycle: 'destroyed' }),
  );
