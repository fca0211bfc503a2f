import { View } from 'react-native';
import { SkeletonBlock, SkeletonPage } from '../../../../components/skeleton/Skeleton';
import { SkeletonLine } from '../../../../components/skeleton/SkeletonLine';
import { SkeletonRows } from '../../../../components/skeleton/SkeletonRows';
import * as Theme from '../../../../components/theme/Theme';

const LINES = [1, 2];
const HEAD = 62;
const ROW = 112;
const HEIGHT = 8 + HEAD + LINES.length * ROW;

/** Stands where the cart will be: stalls with two lines each, between the notice and the sum. */
export const WaitingCart = () => (
  <SkeletonPage style={styles.page}>
    <View style={styles.notice} />
    <View style={styles.rows}>
      <SkeletonRows height={HEIGHT} style={styles.stall}>
        <>
          <View style={styles.head}>
            <SkeletonLine weights={64} />
          </View>
          {LINES.map((line) => (
            <View key={line} style={styles.line}>
              <SkeletonBlock style={styles.picture} />
              <View style={styles.words}>
                <SkeletonLine weights={92} style={styles.word} />
                <SkeletonLine weights={56} style={styles.word} />
                <SkeletonLine weights={36} />
              </View>
            </View>
          ))}
        </>
      </SkeletonRows>
    </View>
    <View style={styles.foot} />
  </SkeletonPage>
);

const PICTURE = Theme.snug(96);

const styles = Theme.createStyle({
  page: { flex: 1 },
  notice: { height: 44, backgroundColor: Theme.color_tip_bg },
  rows: { flex: 1, overflow: 'hidden' },
  stall: { height: HEIGHT - 8, marginTop: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  head: { height: HEAD, paddingLeft: 28, paddingBottom: 18, justifyContent: 'center' },
  line: { height: ROW, flexDirection: 'row', alignItems: 'center', paddingLeft: 28 },
  picture: { width: PICTURE, height: PICTURE, marginRight: 10, borderRadius: 8 },
  words: { flex: 1, height: PICTURE, paddingTop: 4 },
  word: { marginBottom: 12 },
  foot: { ...Theme.borderStyle.border_shallow_top, height: 48, backgroundColor: Theme.color_background },
});
