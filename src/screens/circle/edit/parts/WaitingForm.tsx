import { View } from 'react-native';
import { Skeleton, SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { grid, tile } from '../media/NewsMediaTile';

/** The editor's skeleton: link, text fields and pictures. */
export const WaitingForm = () => (
  <SkeletonPage>
    <View style={[styles.section, styles.link]}>
      <Skeleton>
        <SkeletonLine weights={22} />
      </Skeleton>
    </View>
    <View style={styles.section}>
      <Skeleton>
        <SkeletonLine weights={12} style={styles.head} />
        <SkeletonLine weights={94} style={styles.words} />
        <SkeletonLine weights={40} style={[styles.words, styles.lastWords]} />
        <SkeletonLine weights={12} style={styles.line} />
        <SkeletonLine weights={22} style={styles.line} />
      </Skeleton>
    </View>
    <Skeleton>
      <View style={styles.tabs}>
        <SkeletonBlock style={styles.tab} />
        <SkeletonBlock style={styles.tab} />
      </View>
      <View style={grid}>
        {[1, 2, 3, 4, 5, 6, 7, 8, 9].map((index) => (
          <SkeletonBlock key={index} style={tile} />
        ))}
      </View>
    </Skeleton>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  section: { paddingHorizontal: 16, borderBottomWidth: 8, borderColor: Theme.color_background_gray },
  link: { height: 56, justifyContent: 'center' },
  head: { height: 44 },
  words: { height: 21 },
  lastWords: { marginBottom: 12 },
  line: { height: 48 },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 16, paddingBottom: 12 },
  tab: { width: 84, height: 32, borderRadius: 16 },
});
