import type { TabName } from '../../framework/store/stateKeys';

export type TabType = TabName | 'discover' | 'video';

interface Tab {
  label: string;
  glyph: string;
}

export const tabs: Record<TabType, Tab> = {
  home: { label: '首页', glyph: '&#xe672;' },
  market: { label: '逛市场', glyph: '&#xe784;' },
  discover: { label: '新品', glyph: '&#xe678;' },
  video: { label: '发现', glyph: '&#xe6aa;' },
  cart: { label: '进货车', glyph: '&#xe7d8;' },
  user: { label: '我的', glyph: '&#xe676;' },
  notification: { label: '消息', glyph: '&#xe7c4;' },
};

export const isTab = (type: string): type is TabType => Object.hasOwn(tabs, type);

export const findTab = (type: string): Tab | undefined => (isTab(type) ? tabs[type] : undefined);
