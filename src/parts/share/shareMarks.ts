import * as Theme from '../../components/theme/Theme';
import type { ShareMark } from './ShareEntry';

const WECHAT = Theme.companions.in_stock;
const QQ = Theme.color_system_btn;

/** How the other firms appear until they supply marks of their own. */
export const shareMarks = {
  circle: { text: '圈', color: WECHAT },
  wechat: { text: '微信', color: WECHAT },
  qq: { text: 'QQ', color: QQ },
  zone: { text: '空间', color: QQ },
  weibo: { text: '微博', color: Theme.color_theme_orange },
} satisfies Record<string, ShareMark>;
