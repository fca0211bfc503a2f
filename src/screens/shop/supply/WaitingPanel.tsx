import { View } from 'react-native';
import { Skeleton, SkeletonBlock } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { advertGoodsWidth, advertPanelHeight, GOODS_IN_ROW } from './sizes';

/** The skeleton of the stalls that advertise. */
export const WaitingPanel = () => (
  <View style={styles.panel}>
    <Skeleton>
      <SkeletonLine weights={28} style={styles.title} />
      <SkeletonLine weights={[1, 1, 1, 1]} span={6} style={styles.names} />
      <View style={styles.goods}>
        {Array.from({ length: GOODS_IN_ROW }, (_, index) => (
          <SkeletonBlock key={index} style={styles.one} />
        ))}
      </View>
    </Skeleton>
  </View>
);

const styles = Theme.createStyle({
  panel: {
    height: advertPanelHeight - 12,
    marginHorizontal: 12,
    marginBottom: 12,
    padding: 8,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
  },
  title: { height: 24 },
  names: { height: 26, paddingHorizontal: 8 },
  goods: { flexDirection: 'row', gap: 4, padding: 4, paddingVertical: 6 },
  one: { width: advertGoodsWidth, height: advertGoodsWidth + 22, borderRadius: 6 },
});
