import { View } from 'react-native';
import { Skeleton, SkeletonBlock, SkeletonPage } from '../../components/skeleton/Skeleton';
import { SkeletonLine } from '../../components/skeleton/SkeletonLine';
import * as Theme from '../../components/theme/Theme';

const POSTS = [3, 6];
const SIDE = Math.floor((Theme.SCREEN_WIDTH - 42) / 3);

/** Stands where the first posts will be. */
export const WaitingPosts = () => (
  <SkeletonPage>
    {POSTS.map((pictures) => (
      <View key={pictures} style={styles.card}>
        <Skeleton>
          <SkeletonLine weights={90} style={styles.line} />
          <SkeletonLine weights={55} style={styles.line} />
          <View style={styles.grid}>
            {Array.from({ length: pictures }, (_, place) => (
              <SkeletonBlock key={place} style={styles.picture} />
            ))}
          </View>
        </Skeleton>
      </View>
    ))}
  </SkeletonPage>
);

const styles = Theme.createStyle({
  card: { marginBottom: 8, padding: 16, paddingBottom: 44, backgroundColor: Theme.color_background },
  line: { marginBottom: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  picture: { width: SIDE, height: SIDE, borderRadius: 4 },
});
