import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { View, type Animated } from 'react-native';
import { ListEditItem } from '../list/ListEditItem';
import { ScrollTabs } from '../tabs/ScrollTabs';
import { ScrollTabsNav } from '../tabs/ScrollTabsNav';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';

const names = ['全部', '待付款', '待发货', '待收货', '待评价', '退款售后', '已完成', '已关闭'];
const tabList = names.map((label, key) => ({ key, label, count: key * 3 }));
const rows = Array.from({ length: 500 }, (_row, index) => index + 1);

const Page = ({ name }: { name: string }) => (
  <FlashList data={rows} renderItem={({ item }) => <ListEditItem title={`${name}订单 ${item}`} arrow />} />
);

const Orders = () => {
  const [tabIndex, setTabIndex] = useState(1);
  const [pageX, setPageX] = useState<Animated.Value>();
  const [bar, setBar] = useState<ScrollTabsNav>();
  return (
    <View style={[styles.wide, styles.frame]}>
      <ScrollTabsNav
        tabList={tabList}
        pageX={pageX}
        getRef={setBar}
        onActivate={(index) => bar?.scrollToIndex(index)}
        onPress={setTabIndex}
      />
      <ScrollTabs tabIndex={tabIndex} onTabChanged={setTabIndex} getPageX={setPageX}>
        {names.map((name) => (
          <Page key={name} name={name} />
        ))}
      </ScrollTabs>
    </View>
  );
};

export const stories: Story[] = [
  { title: '滑动页签（每页500行）', render: () => <Orders /> },
  {
    title: '角标计数',
    render: () => (
      <View style={styles.wide}>
        <ScrollTabsNav tabList={tabList} isDotCountShape />
      </View>
    ),
  },
];

const styles = Theme.createStyle({
  // As wide as the screen, over the catalogue's margins.
  wide: { marginHorizontal: -16 },
  frame: { height: 480 },
});
