import { FlashList } from '@shopify/flash-list';
import { View } from 'react-native';
import { ListEditItem } from '../list/ListEditItem';
import { ScrollTabsNav } from '../tabs/ScrollTabsNav';
import { TabPages } from '../tabs/TabPages';
import { TabRow } from '../tabs/TabRow';
import { TabSet } from '../tabs/TabSet';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';

const names = ['全部', '待付款', '待发货', '待收货', '待评价', '退款售后', '已完成', '已关闭'];
const tabList = names.map((label, key) => ({ key, label, count: key * 3 }));
const rows = Array.from({ length: 500 }, (_row, index) => index + 1);

const Page = ({ name }: { name: string }) => (
  <FlashList data={rows} renderItem={({ item }) => <ListEditItem title={`${name}订单 ${item}`} arrow />} />
);

const Orders = () => (
  <View style={[styles.wide, styles.frame]}>
    <TabSet tabs={tabList} first={1}>
      <TabRow />
      <TabPages>
        {names.map((name) => (
          <Page key={name} name={name} />
        ))}
      </TabPages>
    </TabSet>
  </View>
);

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
  // As wide as the screen, ignoring the catalogue's margins.
  wide: { marginHorizontal: -16 },
  frame: { height: 480 },
});
