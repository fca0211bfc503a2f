import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { PriceRangeFigure } from '@/parts/goods/PriceRangeFigure';
import type { PriceRange } from '@/utils/money/priceRange';
import { ensureLogin } from '@/utils/user/ensureLogin';

/** As high as the price is with a tier's label, so that the title needn't move for one. */
export const PRICE_LINE = 34;

interface Props {
  /** Absent while the goods are loading. */
  price?: PriceRange;
  /** The site shows its prices to signed-in buyers only, and nobody is signed in. */
  isHidden: boolean;
}

export const PriceLine = ({ price, isHidden }: Props) => {
  if (!price)
    return (
      <Skeleton style={styles.line}>
        <SkeletonLine weights={[100]} style={styles.bar} />
      </Skeleton>
    );
  if (!isHidden)
    return (
      <View style={styles.line}>
        <PriceRangeFigure {...price} />
      </View>
    );
  return (
    <PressArea hitSlop={{ top: 6, bottom: 6, right: 8 }} onPress={() => ensureLogin()} style={styles.line}>
      <Text style={styles.login}>登录查看价格</Text>
    </PressArea>
  );
};

const styles = Theme.createStyle({
  line: { height: 32, justifyContent: 'center' },
  bar: { width: 140 },
  login: Theme.commonStyles.font_default_highlight,
});
