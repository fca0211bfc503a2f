import { View } from 'react-native';
import { Skeleton, SkeletonBlock, SkeletonPage } from '../../../components/skeleton/Skeleton';
import { SkeletonLine } from '../../../components/skeleton/SkeletonLine';
import * as Theme from '../../../components/theme/Theme';
import { InsetCard } from './InsetCard';

const GOODS = [1, 2];
const FACTS = [64, 78, 70, 56, 74, 60, 66, 80, 58, 72];

/** Stands where an order will be: its state, its receiver, its goods and what else is known of it. */
export const WaitingOrder = () => (
  <SkeletonPage style={styles.page}>
    <View style={styles.body}>
      <View style={styles.state}>
        <Skeleton>
          <SkeletonBlock style={styles.words} />
        </Skeleton>
      </View>
      <InsetCard style={styles.receiver}>
        <Skeleton style={styles.row}>
          <SkeletonBlock style={styles.round} />
          <View style={styles.column}>
            <SkeletonLine weights={52} style={styles.line} />
            <SkeletonLine weights={88} />
          </View>
        </Skeleton>
      </InsetCard>
      <InsetCard>
        <Skeleton>
          <View style={styles.title}>
            <SkeletonLine weights={22} />
          </View>
          {GOODS.map((goods) => (
            <View key={goods} style={styles.row}>
              <SkeletonBlock style={styles.picture} />
              <View style={styles.column}>
                <SkeletonLine weights={92} style={styles.line} />
                <SkeletonLine weights={60} style={styles.line} />
                <SkeletonLine weights={36} />
              </View>
            </View>
          ))}
        </Skeleton>
      </InsetCard>
      <InsetCard>
        <Skeleton style={styles.facts}>
          {FACTS.map((weight) => (
            <SkeletonLine key={weight} weights={weight} />
          ))}
        </Skeleton>
      </InsetCard>
    </View>
    <View style={styles.foot} />
  </SkeletonPage>
);

const PICTURE = Theme.snug(Theme.SCREEN_WIDTH < 360 ? 72 : 88);

const styles = Theme.createStyle({
  page: { flex: 1 },
  body: { flex: 1, overflow: 'hidden' },
  state: { height: 119, padding: 16, backgroundColor: Theme.companions.skeleton_bar },
  words: { width: 120, height: 24, backgroundColor: Theme.alpha(Theme.color_background, 0.7) },
  receiver: { marginTop: -32 },
  row: { flexDirection: 'row', paddingVertical: 12 },
  round: { width: 32, height: 32, marginRight: 10, borderRadius: 16 },
  column: { flex: 1, paddingTop: 2 },
  line: { marginBottom: 10 },
  title: { ...Theme.borderStyle.border_bottom_shallow, height: 44, justifyContent: 'center' },
  picture: { width: PICTURE, height: PICTURE, marginRight: 10, borderRadius: 8 },
  facts: { paddingVertical: 12, gap: 18 },
  foot: {
    ...Theme.borderStyle.border_shallow_top,
    height: 84 + Theme.IPHONE_X_LANDSCOPE,
    backgroundColor: Theme.color_background,
  },
});
