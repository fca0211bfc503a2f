import { Text } from 'react-native';
import { PressArea } from '../../../../../components/form/PressArea';
import { Skeleton } from '../../../../../components/skeleton/Skeleton';
import { SkeletonLine } from '../../../../../components/skeleton/SkeletonLine';
import * as Theme from '../../../../../components/theme/Theme';
import { PriceFigure } from '../../../../../parts/goods/PriceFigure';
import { goNextWithAuthed } from '../../../../../utils/user/goNextWithAuthed';

const logIn = (): void => void goNextWithAuthed().catch((error: unknown) => console.log('登录未完成', error));

export interface PriceLineProps {
  /** Absent while the goods are loading. */
  price?: string;
  /** The site shows its prices to signed-in buyers only, and nobody is signed in. */
  isHidden: boolean;
}

export const PriceLine = ({ price, isHidden }: PriceLineProps) => {
  if (price === undefined)
    return (
      <Skeleton style={styles.line}>
        <SkeletonLine weights={[100]} style={styles.bar} />
      </Skeleton>
    );
  const [low, high] = price.split('~');
  return !isHidden ? (
    <Text numberOfLines={1} style={styles.price}>
      <PriceFigure price={low} size={27} style={styles.figure} />
      {high && <Text style={styles.high}>~{high}</Text>}
    </Text>
  ) : (
    <PressArea hitSlop={{ top: 6, bottom: 6, right: 8 }} onPress={logIn} style={styles.line}>
      <Text style={styles.login}>登录查看价格</Text>
    </PressArea>
  );
};

const styles = Theme.createStyle({
  line: { height: 33, justifyContent: 'center' },
  bar: { width: 140 },
  price: { lineHeight: 33 },
  figure: { lineHeight: 33 },
  high: { fontSize: 13.5, fontWeight: '700', color: Theme.color_theme },
  login: { ...Theme.commonStyles.font_default_highlight },
});
