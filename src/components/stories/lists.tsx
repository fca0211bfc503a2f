import { FlashList } from '@shopify/flash-list';
import { useRef, useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import { List } from '../list/List';
import { ListEditItem } from '../list/ListEditItem';
import { ListItem } from '../list/ListItem';
import { RippleWrapper } from '../list/RippleWrapper';
import { ScrollRefreshEnhance } from '../list/ScrollRefreshEnhance';
import { SwipeRow } from '../list/SwipeRow';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { HeaderSearchBand } from '../search/HeaderSearchBand';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';

/** Rows as wide as the screen reach over the catalogue's margins. */
const wide = (title: string, render: () => ReactNode): Story => ({
  title,
  render: () => <View style={styles.wide}>{render()}</View>,
});

const SortBar = () => {
  const [sort, setSort] = useState('综合');
  return (
    <List>
      {['综合', '新品', '价格'].map((text) => (
        <ListItem
          key={text}
          text={text}
          active={text === sort}
          rightIcon={text === '价格' ? GLYPHS.sortDown : undefined}
          onPress={() => setSort(text)}
        />
      ))}
    </List>
  );
};

interface Order {
  id: number;
  version: number;
}

const firstOrders: Order[] = Array.from({ length: 500 }, (_order, id) => ({ id: id + 1, version: 0 }));

const drawOrder = ({ item }: { item: Order }) => (
  <ListEditItem title={`订单 ${item.id}`} extraInfo={item.version ? `已更新 ${item.version} 次` : '待付款'} arrow />
);

/** Five hundred rows, to be pulled and thrown. */
const Orders = () => {
  const [orders, setOrders] = useState(firstOrders);
  const [refreshing, setRefreshing] = useState(false);
  const list = useRef<ScrollRefreshEnhance>(null);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => {
      setOrders(([first, ...rest]) => (first ? [{ ...first, version: first.version + 1 }, ...rest] : rest));
      setRefreshing(false);
    }, 1200);
  };
  return (
    <View style={styles.frame}>
      <ScrollRefreshEnhance ref={list} refreshing={refreshing} onRefresh={refresh}>
        <FlashList
          data={orders}
          renderItem={drawOrder}
          keyExtractor={({ id }) => String(id)}
          onScroll={(event) => list.current?.checkOffsetY(event)}
        />
      </ScrollRefreshEnhance>
    </View>
  );
};

const SearchBand = () => {
  const [keyword, setKeyword] = useState('');
  return (
    <HeaderSearchBand
      backButton="right"
      showClearButton={keyword !== ''}
      showStuButton
      clearCallback={() => setKeyword('')}
      textInputProps={{ value: keyword, onChangeText: setKeyword, placeholder: '请输入宝贝关键字或货号' }}
    />
  );
};

const DarkBand = () => (
  <HeaderSearchBand
    type="tab"
    darkModel
    backButton="left"
    showExtraButton
    extraButtonMoreType
    textInputProps={{ placeholder: '搜索视频' }}
    style={styles.dark}
  />
);

const SwipedRow = () => (
  <SwipeRow
    rowKey={1}
    actionsWidth={72}
    renderActions={(close) => (
      <PressArea style={styles.remove} onPress={close}>
        <Text style={Theme.commonStyles.white_text}>删除</Text>
      </PressArea>
    )}
  >
    <ListEditItem title="秋冬新款羊毛大衣" extraInfo="向左滑" touchable={false} />
  </SwipeRow>
);

export const stories: Story[] = [
  wide('排序条', () => <SortBar />),
  wide('表单行', () => (
    <>
      <ListEditItem title="收货人" isRequired placeHolder="请填写" arrow />
      <ListEditItem title="所在地区" extraInfo="广东省广州市越秀区流花街道站前路" arrow="vertical" />
      <ListEditItem leftIcon={GLYPHS.coupon} title="优惠券" extraInfo="3张可用" rightHighlight arrow />
      <ListEditItem title="版本" extraInfo="6.6.62" touchable={false} hiddenBorder />
    </>
  )),
  {
    title: '水波按钮',
    render: () => (
      <RippleWrapper label="返回" style={styles.ripple}>
        <ZIcon type={GLYPHS.back} />
      </RippleWrapper>
    ),
  },
  wide('左滑操作', () => <SwipedRow />),
  wide('搜索栏', () => <SearchBand />),
  wide('搜索栏（深色）', () => <DarkBand />),
  wide('下拉刷新（500行）', () => <Orders />),
];

const styles = Theme.createStyle({
  wide: { marginHorizontal: -16 },
  frame: { height: 420 },
  ripple: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dark: { backgroundColor: '#222222' },
  remove: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.color_theme },
});
