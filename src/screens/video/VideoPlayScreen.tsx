import { useState } from 'react';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { useVideoList, type VideoList } from './list/VideoPages';
import { findVideoList, type VideoSource } from './list/videoLists';
import { ScrollPage } from './player/ScrollPage';

interface Props {
  videos: VideoList;
  source?: VideoSource;
  index: number;
}

const ListPlayer = ({ videos, source, index }: Props) => {
  const view = useVideoList(videos);
  return <ScrollPage {...{ videos, source, view }} isFocus rows={view.rows} initScrollIndex={index} />;
};

const header = { pageName: '视频' };

/** Plays the list of a video grid, beginning with the card that was tapped. */
export default function VideoPlayScreen({ route }: ScreenProps<'ROUTES_VIDEO_PLAY_PAGE'>) {
  const { index, videoFrom } = route?.params ?? {};
  const [videos] = useState(() => findVideoList(videoFrom));
  return (
    <Screen behavior="auto" barStyle="light-content" headerTransparent headerProps={header} style={styles.page}>
      {videos ? (
        <ListPlayer videos={videos} source={videoFrom} index={Number(index) || 0} />
      ) : (
        <Placeholder type="item" title="暂无视频宝贝" isOnDark />
      )}
    </Screen>
  );
}

const styles = Theme.createStyle({
  page: { paddingBottom: Theme.BOTTOM_OFFSET, backgroundColor: '#000' },
});
