import { useEffect, useRef } from 'react';
import { Text, type ScrollView } from 'react-native';
import { arrowKeys } from '@/components/form/arrowKeys';
import { PressArea } from '@/components/form/PressArea';
import { HorizontalScroll } from '@/components/list/HorizontalScroll';
import { centredScroll, type TabLayout } from '@/components/tabs/tabLayouts';
import * as Theme from '@/components/theme/Theme';
import type { SupplyChainAdvertShop } from './advertShops';

interface Props {
  shops: readonly SupplyChainAdvertShop[];
  current: number;
  onPress: (index: number) => void;
  /** Autoplay pauses while the tabs are dragged. */
  onDrag: (isDragged: boolean) => void;
}

/** The tabs' touch area extends this far above them. */
const TOUCH_AREA_ABOVE = 10;

const WIDTH = Theme.SCREEN_WIDTH - 40;

export const AdvertShopTabs = ({ shops, current, onPress, onDrag }: Props) => {
  const row = useRef<ScrollView>(null);
  const tabLayouts = useRef<TabLayout[]>([]);
  useEffect(() => {
    row.current?.scrollTo({ x: centredScroll(tabLayouts.current, current, WIDTH), animated: true });
  }, [current]);
  return (
    <HorizontalScroll
      ref={row}
      role="tablist"
      {...arrowKeys('tab')}
      bounces={false}
      onScrollBeginDrag={() => onDrag(true)}
      onScrollEndDrag={() => onDrag(false)}
      onMomentumScrollBegin={() => onDrag(true)}
      onMomentumScrollEnd={() => onDrag(false)}
      style={styles.row}
      contentContainerStyle={styles.tabs}
    >
      {shops.map(({ shopId, shopName }, index) => (
        <PressArea
          key={shopId}
          role="tab"
          aria-selected={index === current}
          hitSlop={{ top: TOUCH_AREA_ABOVE }}
          onLayout={({ nativeEvent: { layout } }) => (tabLayouts.current[index] = layout)}
          onPress={() => onPress(index)}
          style={[styles.tab, index === current && styles.current]}
        >
          <Text numberOfLines={1} style={[styles.name, index === current && styles.currentName]}>
            {shopName}
          </Text>
        </PressArea>
      ))}
    </HorizontalScroll>
  );
};

const styles = Theme.createStyle({
  row: { flexGrow: 0, height: 26 + TOUCH_AREA_ABOVE, marginTop: -TOUCH_AREA_ABOVE },
  tabs: {
    minWidth: '100%',
    height: 26,
    marginTop: TOUCH_AREA_ABOVE,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    backgroundColor: '#ECECF4',
  },
  tab: { maxWidth: 132, height: 26, justifyContent: 'center', paddingHorizontal: 11 },
  current: { borderTopLeftRadius: 6, borderTopRightRadius: 6, backgroundColor: '#FFD500' },
  name: { fontSize: 12, lineHeight: 16, color: Theme.color_base },
  currentName: { fontWeight: '700', color: '#000000' },
});
