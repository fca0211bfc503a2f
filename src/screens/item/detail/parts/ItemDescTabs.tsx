import { memo } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import * as Theme from '../../../../components/theme/Theme';

export interface ItemDescTabsProps {
  tabBarIndex: number;
  changeTabBarIndex: (index: number) => void;
}

const tabs = ['图片详情', '宝贝参数'];

export const ItemDescTabs = memo(function ItemDescTabs({ tabBarIndex, changeTabBarIndex }: ItemDescTabsProps) {
  return (
    <View role="tablist" style={styles.bar}>
      {tabs.map((name, index) => {
        const isActive = index === tabBarIndex;
        return (
          <PressArea
            key={name}
            role="tab"
            aria-selected={isActive}
            onPress={() => !isActive && changeTabBarIndex(index)}
            style={styles.tab}
          >
            <Text style={[styles.name, isActive && styles.activeName]}>{name}</Text>
            {isActive && <View style={styles.underline} />}
          </PressArea>
        );
      })}
    </View>
  );
});

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    width: Theme.SCREEN_WIDTH,
    height: 48,
    backgroundColor: Theme.color_background,
    ...Theme.borderStyle.border_bottom_shallow,
  },
  tab: { width: 66 + 2 * 24, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  name: { ...Theme.commonStyles.font_button_text, fontWeight: '400', color: Theme.color_secondary },
  activeName: { fontWeight: Theme.text_weight_medium, color: Theme.color_theme_darker },
  underline: {
    position: 'absolute',
    bottom: 0,
    width: 20,
    height: 2,
    borderRadius: 1,
    backgroundColor: Theme.color_hightlight,
  },
});
