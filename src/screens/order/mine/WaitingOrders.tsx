import { View } from 'react-native';
import { SkeletonBlock, SkeletonPage } from '../../../components/skeleton/Skeleton';
import { SkeletonLine } from '../../../components/skeleton/SkeletonLine';
import { SkeletonRows } from '../../../components/skeleton/SkeletonRows';
import * as Theme from '../../../components/theme/Theme';

const HEIGHT = 312;

/** Stand where the first orders will be: each with a head, one package of one goods, and a foot. */
export const WaitingOrders = () => (
  <SkeletonPage>
    <SkeletonRows height={HEIGHT} style={styles.card}>
      <>
        <View style={styles.head}>
          <SkeletonLine weights={72} />
        </View>
        <View style={styles.package}>
          <SkeletonLine weights={18} />
        </View>
        <View style={styles.goods}>
          <SkeletonBlock style={styles.picture} />
          <View style={styles.words}>
            <SkeletonLine weights={92} style={styles.line} />
            <SkeletonLine weights={60} style={styles.line} />
            <SkeletonLine weights={36} />
          </View>
        </View>
        <View style={styles.foot}>
          <SkeletonBlock style={styles.sum} />
          <SkeletonBlock style={styles.buttons} />
        </View>
      </>
    </SkeletonRows>
  </SkeletonPage>
);

const PICTURE = Theme.snug(88);

const styles = Theme.createStyle({
  card: { height: HEIGHT - 8, marginTop: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  head: { ...Theme.borderStyle.border_bottom_shallow, height: 44, justifyContent: 'center' },
  package: { height: 38, paddingTop: 8, justifyContent: 'center' },
  goods: { flexDirection: 'row', paddingVertical: 6 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  words: { flex: 1, marginLeft: 10, paddingTop: 4 },
  line: { marginBottom: 10 },
  foot: { paddingVertical: 16, alignItems: 'flex-end' },
  sum: { width: 128, height: 16 },
  buttons: { width: 176, height: 28, marginTop: 30, borderRadius: 4 },
});
