import { View } from 'react-native';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { BackButton, HeaderRight, type ShareProps } from './HeaderButtons';
import { ShopBaseInfoData } from './ShopBaseInfoData';
import type { Stall } from './stallKind';

interface Props extends ShareProps {
  stall?: Stall;
  /** The stall couldn't be loaded. */
  hasFailed?: boolean;
}

const WaitingName = () => (
  <Skeleton style={styles.lines}>
    <SkeletonLine weights={44} />
    <SkeletonLine weights={72} />
  </Skeleton>
);

/** The header of an ordinary stall, and of one that is still loading. */
export const ShopNormalHeader = ({ stall, hasFailed, ...share }: Props) => (
  <View style={styles.header}>
    <BackButton />
    {stall?.shop_name ? (
      <ShopBaseInfoData data={stall} />
    ) : (
      <View style={styles.name}>{!hasFailed && <WaitingName />}</View>
    )}
    <HeaderRight {...share} />
  </View>
);

const styles = Theme.createStyle({
  header: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: 64 + Theme.TOP_OFFSET,
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: Theme.TOP_OFFSET,
    backgroundColor: Theme.color_background,
  },
  name: { flex: 1 },
  lines: { gap: 10 },
});
