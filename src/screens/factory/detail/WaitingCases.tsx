import { View } from 'react-native';
import { Skeleton, SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { tileStyles } from './CaseTile';

const TILES = 2 * Math.ceil(Theme.SCREEN_HEIGHT / 288);

/** The skeleton of a factory's first goods. */
export const WaitingCases = () => (
  <SkeletonPage style={styles.tiles}>
    {Array.from({ length: TILES }, (_, index) => (
      <View key={index} style={styles.cell}>
        <View style={tileStyles.tile}>
          <Skeleton>
            <SkeletonBlock style={[tileStyles.picture, styles.picture]} />
            <SkeletonLine weights={88} style={styles.line} />
            <SkeletonLine weights={56} style={styles.line} />
            <SkeletonLine weights={44} style={styles.line} />
          </Skeleton>
        </View>
      </View>
    ))}
  </SkeletonPage>
);

const styles = Theme.createStyle({
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%' },
  picture: { borderRadius: 0 },
  line: { height: 28, paddingHorizontal: 8 },
});
