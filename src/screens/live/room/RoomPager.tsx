import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { enableMouseDrag } from '@/platform/mouseDrag';

interface Props {
  /** False while the seek bar is dragged. */
  canTurn: boolean;
  children: ReactNode;
}

/** What lies over the video. A swipe to the left leaves the video alone. */
export const RoomPager = ({ canTurn, children }: Props) => {
  const scroll = useRef<ScrollView>(null);
  useEffect(() => enableMouseDrag(scroll.current?.getScrollableNode()), []);
  return (
    <ScrollView
      ref={scroll}
      horizontal
      pagingEnabled
      bounces={false}
      scrollEnabled={canTurn}
      showsHorizontalScrollIndicator={false}
      style={Theme.absoluteFillObject}
      contentContainerStyle={styles.pages}
    >
      <View style={styles.page}>{children}</View>
      <View style={styles.page} />
    </ScrollView>
  );
};

const styles = Theme.createStyle({
  pages: { height: '100%' },
  page: { width: Theme.SCREEN_WIDTH, height: '100%' },
});
