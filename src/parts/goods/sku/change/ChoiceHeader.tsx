import { Text, View } from 'react-native';
import { PlusMinusExtra } from '@/components/form/PlusMinusExtra';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { PriceRange } from '@/utils/money/priceRange';
import { PriceRangeFigure } from '@/parts/goods/PriceRangeFigure';

interface Props {
  picture?: string;
  price?: PriceRange;
  count: number;
  stock: number;
  /** Why the count may not be possible. */
  hint?: string;
  onChange: (count: number) => void;
}

/** The chosen colour and size, their price, and the count. */
export const ChoiceHeader = ({ picture, price, count, stock, hint, onChange }: Props) => (
  <View style={styles.header}>
    <ImageExtra source={picture} style={styles.picture} />
    <View style={styles.facts}>
      <View style={styles.line}>
        <View style={styles.price}>{price && <PriceRangeFigure {...price} size={22} joint=" - ¥" />}</View>
        <PlusMinusExtra
          size="big"
          count={count}
          minCount={1}
          maxCount={stock}
          onPlus={onChange}
          onMinus={onChange}
          onChangeCount={onChange}
        />
      </View>
      <Text style={styles.hint}>{hint}</Text>
    </View>
  </View>
);

const PICTURE = Theme.halfIfEnlarged(96);

const styles = Theme.createStyle({
  header: { flexDirection: 'row', alignItems: 'flex-end', paddingTop: 16, paddingHorizontal: 16, paddingBottom: 8 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: Theme.radius_md },
  // The sheet's closing button lies above the count, also where the picture is small.
  facts: { flex: 1, minHeight: 80, justifyContent: 'flex-end', marginLeft: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', rowGap: 4 },
  price: { flex: 1, flexBasis: 60 },
  hint: { minHeight: 16, fontSize: 11, lineHeight: 16, textAlign: 'right', color: Theme.color_theme_orange },
});
