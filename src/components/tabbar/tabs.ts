import type { TabName } from '@/framework/store/stateKeys';
import { GLYPHS } from '../icon/GLYPHS';

export type TabType = TabName | 'discover' | 'video';

interface Tab {
  label: string;
  glyph: string;
  /** The filled icon, until the animated one has loaded. */
  chosenGlyph?: string;
}

export const tabs: Record<TabType, Tab> = {
  home: { label: '首页', glyph: GLYPHS.tabHome, chosenGlyph: GLYPHS.tabHomeChosen },
  market: { label: '逛市场', glyph: GLYPHS.tabMarket, chosenGlyph: GLYPHS.tabMarketChosen },
  discover: { label: '新品', glyph: GLYPHS.tabNew },
  video: { label: '发现', glyph: GLYPHS.tabVideo },
  cart: { label: '进货车', glyph: GLYPHS.tabCart, chosenGlyph: GLYPHS.buy },
  user: { label: '我的', glyph: GLYPHS.tabUser, chosenGlyph: GLYPHS.tabUserChosen },
  notification: { label: '消息', glyph: GLYPHS.tabMessages, chosenGlyph: GLYPHS.tabMessagesChosen },
};

export const isTab = (type: string): type is TabType => Object.hasOwn(tabs, type);

export const findTab = (type: string): Tab | undefined => (isTab(type) ? tabs[type] : undefined);
