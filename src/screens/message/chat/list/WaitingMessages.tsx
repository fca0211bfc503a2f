import { View } from 'react-native';
import { Skeleton, SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import * as Theme from '@/components/theme/Theme';

const MESSAGES = [
  { isOwn: true, width: 0.68, height: 88 },
  { isOwn: true, width: 0.5, height: 36 },
  { isOwn: false, width: 0.44, height: 36 },
  { isOwn: false, width: 0.6, height: 56 },
  { isOwn: true, width: 0.36, height: 36 },
];

/** The skeleton of the first messages. */
export const WaitingMessages = () => (
  <SkeletonPage style={styles.page}>
    <Skeleton>
      {MESSAGES.map(({ isOwn, width, height }, index) => (
        <View key={index} style={[styles.row, isOwn && styles.own]}>
          <SkeletonBlock style={styles.face} />
          <SkeletonBlock style={[styles.bubble, { width: width * Theme.SCREEN_WIDTH, height }]} />
        </View>
      ))}
    </Skeleton>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  page: { position: 'absolute', top: 0, right: 0, left: 0, paddingTop: 50 },
  row: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 20 },
  own: { flexDirection: 'row-reverse' },
  face: { borderRadius: 20, backgroundColor: Theme.color_background },
  bubble: { flexShrink: 1, marginHorizontal: 8, borderRadius: 8, backgroundColor: Theme.color_background },
});
