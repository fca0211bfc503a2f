import { ActivityIndicator, Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { VideoListView } from '../list/VideoPages';

export const FOOTER_HEIGHT = 100;

/** Shown below the last video: that more are loading, or why there are none. */
export const PagerFooter = ({ view, top }: { view: VideoListView; top: number }) => {
  const words = view.moreFailure ? '加载更多数据失败' : view.isAllLoaded && '没有更多视频了';
  return (
    <View style={[styles.footer, { top }]}>
      {words ? (
        <Text style={Theme.commonStyles.white_text}>{words}</Text>
      ) : (
        <ActivityIndicator color={Theme.color_background} />
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: FOOTER_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
