import type { ReactElement, RefObject } from 'react';
import type { Animated } from 'react-native';
import { Placeholder } from '../../../components/page/Placeholder';
import * as Theme from '../../../components/theme/Theme';
import type { GoodsPages, GoodsView } from '../../../parts/goods/list/GoodsPages';
import { GoodsWaterfall, type GoodsWaterfallRef } from '../../../parts/goods/list/GoodsWaterfall';
import { MoreFailed } from '../../../parts/goods/list/MoreFailed';
import { WaitingCards } from '../../../parts/goods/list/WaitingCards';
import { GoodsSortBarHeight } from '../../../parts/goods/sort/GoodsSortBar';
import { LIST_TOP } from '../homeSizes';

/** What the page and one of its lists share. */
export interface ListPlace {
  /** How far the list is scrolled. */
  scrollY: Animated.Value;
  list: RefObject<GoodsWaterfallRef | null>;
}

/** What the page tells each of its lists. */
export interface HomeListProps {
  zdid: number;
  /** The list is the one in sight. */
  active: boolean;
  place: ListPlace;
  onScroll: (offset: number) => void;
}

interface Props extends Omit<HomeListProps, 'zdid'> {
  pages: Pick<GoodsPages, 'loadMore'>;
  view: GoodsView;
  onRefresh: () => unknown;
  header?: ReactElement;
  /** Stands beside the first goods. */
  secondCard?: ReactElement;
  /** Stands in the place of the goods where there are none. */
  whenEmpty: ReactElement;
}

/** A goods list of the home page, below its floating head. */
export const HomeGoodsList = (props: Props) => {
  const { pages, view, active, place, onScroll, onRefresh, header, secondCard, whenEmpty } = props;
  const { goods, promotes, interval, isRefreshing, isLoadingMore, isAllLoaded, failure, moreFailure } = view;
  const hasGoods = goods.length > 0;
  const isWaiting = !hasGoods && isRefreshing;

  const loadMore = (): void => void pages.loadMore();

  const renderInstead = (): ReactElement => {
    if (isWaiting) return <WaitingCards />;
    if (failure)
      return <Placeholder errorCode={failure.code} buttonOnPress={() => void onRefresh()} style={blankPage} />;
    return whenEmpty;
  };

  return (
    <GoodsWaterfall
      ref={place.list}
      isActive={active}
      animatedOffset={place.scrollY}
      onScroll={active ? ({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y) : undefined}
      spaceAboveHeader={LIST_TOP}
      header={header}
      goods={goods}
      promotes={promotes}
      promoteInterval={interval}
      secondCard={hasGoods ? secondCard : undefined}
      whenEmpty={renderInstead()}
      isRefreshing={isRefreshing && hasGoods}
      onRefresh={onRefresh}
      isLoadingMore={isLoadingMore}
      isAllLoaded={isAllLoaded}
      onEndReached={loadMore}
      footer={moreFailure && <MoreFailed onRetry={loadMore} />}
    />
  );
};

/** Head and tab bar of the app. */
const BARS = 44 + 48 + Theme.TOP_OFFSET + Theme.BOTTOM_OFFSET;

/** A placeholder in a list: it reaches down to the end of the screen. */
export const { blankPage } = Theme.createStyle({
  blankPage: {
    minHeight: Theme.SCREEN_HEIGHT - BARS - LIST_TOP - GoodsSortBarHeight,
    backgroundColor: Theme.color_background,
  },
});
