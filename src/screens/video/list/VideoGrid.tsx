import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { FooterIndicator } from '@/components/page/FooterIndicator';
import * as Theme from '@/components/theme/Theme';
import { GoodsWaterfall, type GoodsWaterfallProps } from '@/parts/goods/list/GoodsWaterfall';
import { pagedState } from '@/parts/list/pagedState';
import { useVideoList, type VideoList } from './VideoPages';
import type { VideoSource } from './videoLists';

interface Props extends Pick<GoodsWaterfallProps, 'header' | 'spaceAboveHeader' | 'onScroll'> {
  videos: VideoList;
  source: VideoSource;
  whenEmpty: ReactElement;
  /** Replaces the list's own refresh. */
  onRefresh?: () => unknown;
}

const cardOptions = {
  search: { theme: 'dark', hideMarket: true, videoFrom: 'search' },
  tab_new: { theme: 'dark', hideMarket: true, videoFrom: 'tab_new' },
  tab_collect: { theme: 'dark', hideMarket: true, videoFrom: 'tab_collect' },
} as const;

/** The goods of a list of videos, on black. Each card opens the player, which continues with the rest of the list. */
export const VideoGrid = ({ videos, source, whenEmpty, onRefresh, ...list }: Props) => {
  const view = useVideoList(videos);
  return (
    <GoodsWaterfall
      {...list}
      {...pagedState(videos, view, { whenEmpty, onRefresh, isOnDark: true, placeholderStyle: styles.fill })}
      isDark
      goods={view.rows}
      cardOptions={cardOptions[source]}
      footer={
        view.moreFailure ? (
          <PressArea onPress={() => videos.loadMore()} style={styles.failed}>
            <Text style={Theme.commonStyles.white_text}>没有加载出来，点击重试</Text>
          </PressArea>
        ) : (
          <FooterIndicator
            theme="dark"
            loading={view.isLoadingMore}
            allLoaded={view.isAllLoaded && view.rows.length > 0}
            allLoadedInfo="没有更多视频了"
          />
        )
      }
    />
  );
};

const styles = Theme.createStyle({
  fill: { height: Theme.SCREEN_HEIGHT * 0.7, backgroundColor: '#000' },
  failed: { height: 56, alignItems: 'center', justifyContent: 'center' },
});
