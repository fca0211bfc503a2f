import { memo } from 'react';
import { WordTabs } from '@/components/tabs/WordTabs';

export interface ItemDescTabsProps {
  tabBarIndex: number;
  changeTabBarIndex: (index: number) => void;
}

const tabs = ['图片详情', '宝贝参数'];

export const ItemDescTabs = memo(function ItemDescTabs({ tabBarIndex, changeTabBarIndex }: ItemDescTabsProps) {
  return <WordTabs names={tabs} chosen={tabBarIndex} onChoose={changeTabBarIndex} />;
});
