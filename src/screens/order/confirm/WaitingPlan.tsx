import { View } from 'react-native';
import { Skeleton, SkeletonBlock, SkeletonPage } from '../../../components/skeleton/Skeleton';
import { SkeletonLine } from '../../../components/skeleton/SkeletonLine';
import * as Theme from '../../../components/theme/Theme';

const CHOICES = [24, 30, 22, 28, 24, 26, 20, 24, 28, 22, 26, 30];

/** Stands where the order will be put together: its receiver, its goods, what can be chosen, and the sum. */
export const WaitingPlan = () => (
  <SkeletonPage style={styles.page}>
    <View style={styles.body}>
      <View style={[styles.card, styles.receiver]}>
        <Skeleton>
          <View style={styles.choice}>
            <SkeletonLine weights={[1, 1]} span={40} style={styles.tabs} />
          </View>
          <View style={styles.row}>
            <SkeletonBlock style={styles.round} />
            <View style={styles.column}>
              <SkeletonLine weights={52} style={styles.line} />
              <SkeletonLine weights={88} />
            </View>
          </View>
        </Skeleton>
      </View>
      <View style={styles.card}>
        <Skeleton>
          <View style={styles.choice}>
            <SkeletonLine weights={40} />
          </View>
          <View style={styles.row}>
            <SkeletonBlock style={styles.picture} />
            <View style={styles.column}>
              <SkeletonLine weights={30} style={styles.line} />
              <SkeletonLine weights={100} style={styles.line} />
              <SkeletonLine weights={100} />
            </View>
          </View>
          {CHOICES.map((weight, place) => (
            <View key={place} style={styles.choice}>
              <SkeletonLine weights={weight} />
            </View>
          ))}
        </Skeleton>
      </View>
    </View>
    <View style={styles.foot} />
  </SkeletonPage>
);

const PICTURE = Theme.snug(96);

const styles = Theme.createStyle({
  page: { flex: 1 },
  body: { flex: 1, overflow: 'hidden' },
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  receiver: { height: 136 },
  tabs: { paddingHorizontal: 40 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12 },
  round: { width: 32, height: 32, marginRight: 10, borderRadius: 16 },
  column: { flex: 1 },
  line: { marginBottom: 10 },
  picture: { width: PICTURE, height: PICTURE, marginRight: 12, borderRadius: 8 },
  choice: { ...Theme.borderStyle.border_bottom_shallow, height: 44, justifyContent: 'center' },
  foot: {
    ...Theme.borderStyle.border_shallow_top,
    height: 100 + Theme.IPHONE_X_LANDSCOPE,
    backgroundColor: Theme.color_background,
  },
});
