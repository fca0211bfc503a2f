/*
 * Shows rows, bars, search bands and scrolling lists as catalogue stories, mostly stretched to the
 * screen's edges by the wide helper. The interactive samples keep their choices, keywords and
 * ticks in local state and hand the components values and callbacks. The order rows are shared by
 * two of them: one refreshes a long list by pulling, the other slides a search field away while
 * its rows scroll. Handlers for actions such as paying or deleting change no data.
 */
import { FlashList } from '@shopify/flash-list';
import { useRef, useState, type ReactNode } from 'react';
import { Animated, ScrollView, Text, View } from 'react-native';
import { BarPill } from '../bottombar/BarPill';
import { BarTool } from '../bottombar/BarTool';
import { EditBar } from '../bottombar/EditBar';
import { FootButton } from '../form/FootButton';
import { PressArea } from '../form/PressArea';
import { FactRow } from '../list/FactRow';
import { List } from '../list/List';
import { ListEditItem } from '../list/ListEditItem';
import { ListItem } from '../list/ListItem';
import { RippleWrapper } from '../list/RippleWrapper';
import { ScrollRefreshEnhance } from '../list/ScrollRefreshEnhance';
import { SwipeToDelete } from '../list/SwipeToDelete';
import { TickRow } from '../list/TickRow';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { Toast } from '../overlay/Toast';
import { HeaderSearchBand } from '../search/HeaderSearchBand';
import { SearchBand } from '../search/SearchBand';
import { SearchEntryBand } from '../search/SearchEntryBand';
import { SlidingHead } from '../search/SlidingHead';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';

/** Rows as wide as the screen, ignoring the catalogue's margins. */
const wide = (title: string, render: () => ReactNode): Story => ({
  title,
  // The negative margin cancels the catalogue's padding, and a wrapper here spares the samples
  // from knowing about it.
  render: () => <View style={styles.wide}>{render()}</View>,
});

const SortBar = () => {
  // The text of the chosen item is the state, so exactly one item is active at a time.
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

/**
 * An order as the samples need it: the id is key and title at once, the version counts its
 * refreshes.
 */
interface Order {
  id: number;
  version: number;
}

/**
 * Ids run from 1 to 500. Both list samples read this array, so it must not be changed in place;
 * Orders replaces entries in its own state instead.
 */
const firstOrders: Order[] = Array.from({ length: 500 }, (_order, id) => ({ id: id + 1, version: 0 }));

/**
 * Version 0 counts as not refreshed and shows the payment text. Kept outside the components, so
 * FlashList gets the same function on every render; SlidingSearch calls it directly with an object
 * of the same shape.
 */
const drawOrder = ({ item }: { item: Order }) => (
  <ListEditItem title={`订单 ${item.id}`} extraInfo={item.version ? `已更新 ${item.version} 次` : '待付款'} arrow />
);

/** Five hundred rows, for testing pull-to-refresh and fast scrolling. */
const Orders = () => {
  const [orders, setOrders] = useState(firstOrders);
  const [refreshing, setRefreshing] = useState(false);
  // Gives the scroll handler below access to the wrapper's checkOffsetY method.
  const list = useRef<ScrollRefreshEnhance>(null);
  // Simulates a request: the flag goes up at once, and 1.2 seconds later the data changes and the
  // flag comes down.
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => {
      // Replaces the first order by a copy with its version raised, from 0 to 1 on the first pull,
      // and keeps the other objects as they are. An empty list stays empty.
      setOrders(([first, ...rest]) => (first ? [{ ...first, version: first.version + 1 }, ...rest] : rest));
      setRefreshing(false);
    }, 1200);
  };
  // The list scrolls inside the wrapper, which is told of its offset through the forwarded scroll
  // events. The ref is read when an event arrives, and the optional call covers the time before it
  // is set.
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

const HeaderSearch = () => {
  const [keyword, setKeyword] = useState('');
  // The keyword is controlled from here, so the clear button appears with the first character and
  // clearing has to empty the state, not just the field.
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

/**
 * Puts a pressable part in front of the input, where a user would pick what to search for;
 * pressing it does nothing in this sample.
 */
const OrderSearch = () => (
  <HeaderSearchBand
    type="tab"
    backButton="right"
    boxStart={
      <PressArea onPress={() => undefined} style={styles.field}>
        <Text style={Theme.commonStyles.list_title_darker}>订单编号/订单号</Text>
        <ZIcon type={GLYPHS.down} size={10} color={Theme.color_base_} marginLeft={4} />
      </PressArea>
    }
    textInputProps={{ placeholder: '搜索订单编号/订单号' }}
    style={styles.inset}
  />
);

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
  <SwipeToDelete rowKey="coat" onDelete={() => undefined}>
    <ListEditItem title="秋冬新款羊毛大衣" extraInfo="向左滑" touchable={false} />
  </SwipeToDelete>
);

/**
 * The names are React keys and the ticks' identity, so they must be distinct. The last one is long
 * enough to show how a row deals with much text.
 */
const people = ['林晓雯', '周佳宁', '欧阳若溪·阿依古丽，广州十三行新中国大厦三楼收货处'];

/** Selectable rows, with a bar of actions below. */
const Addresses = () => {
  const [isEditing, setEditing] = useState(true);
  // Holds names, not positions, in the order they were ticked; the first person starts out ticked.
  const [ticked, setTicked] = useState<readonly string[]>(people.slice(0, 1));
  // Comparing lengths is enough because ticked holds names from people alone, and flip never adds
  // one twice.
  const isAllTicked = ticked.length === people.length;
  // Removes a ticked name or appends an unticked one, in a new array both times, since React skips
  // a render when it gets the same one.
  const flip = (name: string) =>
    setTicked(ticked.includes(name) ? ticked.filter((other) => other !== name) : [...ticked, name]);
  // Pressing a row's content toggles editing, while ticking goes through TickRow. The tick-all
  // control clears the list when everything is ticked and fills it otherwise. The delete pill
  // shows the number of ticks, is disabled at zero, and just ends editing: the rows and ticks
  // stay.
  return (
    <>
      {people.map((name) => (
        <TickRow
          key={name}
          name={name}
          isEditing={isEditing}
          isTicked={ticked.includes(name)}
          onTick={() => flip(name)}
        >
          <PressArea onPress={() => setEditing(!isEditing)} style={styles.address}>
            <Text style={Theme.commonStyles.font_base}>{name}</Text>
          </PressArea>
        </TickRow>
      ))}
      <EditBar
        isAllTicked={isAllTicked}
        isAnyTicked={ticked.length > 0}
        onTickAll={() => setTicked(isAllTicked ? [] : people)}
      >
        <BarTool icon={GLYPHS.cleanUp} name="清空所有" onPress={() => setTicked([])} />
        <BarPill name={`删除(${ticked.length})`} disabled={ticked.length === 0} onPress={() => setEditing(false)} />
      </EditBar>
    </>
  );
};

const Bars = () => (
  <>
    <EditBar isAllTicked={false} onTickAll={() => undefined}>
      <BarPill kind="side" name="商品下架" onPress={() => undefined} />
      <BarPill kind="side" name="暂时缺货" onPress={() => undefined} />
      <BarPill name="设为已备货" onPress={() => undefined} />
    </EditBar>
    <FootButton text="立即支付" onPress={() => undefined} />
  </>
);

/**
 * Gives the user feedback alone; this callback writes nothing to the clipboard.
 */
const copy = () => Toast.info('复制成功');

/**
 * The first card uses the default alignment and the second the column one. The long order number
 * shows how a value behaves beside its label and copy action.
 */
const Facts = () => (
  <>
    <View style={styles.card}>
      <FactRow label="订单编号" value="GZ20261220088" onCopy={copy} />
      <FactRow label="外部订单号" value="3698521470123456789-3698521470123456790" onCopy={copy} />
      <FactRow label="下单时间" value="2026-12-20 14:32:08" />
    </View>
    <View style={styles.card}>
      <FactRow align="column" label="订单标题" value="Tavo代发订单" />
      <FactRow align="column" label="订单详情" value="广州 GZ20261220088，共 5 件，含质检费与运费" />
      <FactRow align="column" label="支付金额" value="¥1103.00" valueStyle={Theme.commonStyles.list_title_darker} />
    </View>
  </>
);

const AddressSearch = () => {
  const [keyword, setKeyword] = useState('');
  return (
    <SearchBand
      isOnGrey
      showClearButton={keyword !== ''}
      clearCallback={() => setKeyword('')}
      textInputProps={{ value: keyword, onChangeText: setKeyword, placeholder: '请输入姓名或电话号码' }}
    />
  );
};

/** The search field scrolls away with the first rows, the sort bar stays. */
const SlidingSearch = () => {
  // Made once in the state initializer: a new value on each render would lose the offset and cut
  // SlidingHead off from the scrolling.
  const [scrollY] = useState(() => new Animated.Value(0));
  // Each scroll event writes the vertical offset into scrollY, which SlidingHead receives, so this
  // component needs no render while scrolling. The throttle of 16 milliseconds asks for about one
  // event per frame. Twelve rows are more than the frame holds, so there is something to scroll.
  return (
    <View style={styles.sliding}>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scrollY.setValue(nativeEvent.contentOffset.y)}
        contentContainerStyle={styles.underHead}
      >
        {firstOrders.slice(0, 12).map((order) => (
          <View key={order.id}>{drawOrder({ item: order })}</View>
        ))}
      </ScrollView>
      <SlidingHead scrollY={scrollY} band={<SearchEntryBand />}>
        <SortBar />
      </SlidingHead>
    </View>
  );
};

/**
 * Entries made by wide reach the screen's edges; the ripple button is a plain story and keeps the
 * catalogue's margins.
 */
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
  wide('编辑列表（点一行开关编辑）', () => <Addresses />),
  wide('底部操作栏', () => <Bars />),
  wide('信息行', () => <Facts />),
  wide('左滑操作', () => <SwipedRow />),
  wide('搜索栏', () => <HeaderSearch />),
  wide('搜索栏（先选搜什么）', () => <OrderSearch />),
  wide('搜索栏（深色）', () => <DarkBand />),
  wide('页头下的搜索栏', () => <AddressSearch />),
  wide('随列表滑走的搜索栏', () => <SlidingSearch />),
  wide('下拉刷新（500行）', () => <Orders />),
];

/**
 * The fixed heights of frame and sliding give the lists inside a bounded area to scroll in, and
 * the hidden overflow clips what slides out. The padding of 84 in underHead starts the first row
 * lower to leave room for the head, so it has to change along with the head's height.
 */
const styles = Theme.createStyle({
  wide: { marginHorizontal: -16 },
  frame: { height: 420 },
  address: { padding: 16, ...Theme.borderStyle.border_bottom_shallow },
  card: {
    margin: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
  sliding: { height: 260, overflow: 'hidden' },
  underHead: { paddingTop: 84 },
  ripple: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dark: { backgroundColor: '#222222' },
  field: { height: 32, flexDirection: 'row', alignItems: 'center', paddingLeft: 12 },
  inset: { paddingLeft: 16 },
});
