import { Text, View } from 'react-native';
import { PressArea } from '../../../../../components/form/PressArea';
import * as Theme from '../../../../../components/theme/Theme';
import { formatPrice } from '../../../../../utils/common/formatPrice';
import { openPostageDiscount, openSpotDiscount } from './campaigns';

export interface Discounts {
  /** What the stall takes off each order, in yuan. */
  itemDiscount?: number;
  isPostageDiscount?: boolean;
  isSpotDiscount?: boolean;
  isDiscountRelease?: boolean;
}

const Campaign = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <PressArea
    aria-label={`${name}，查看活动`}
    hitSlop={{ top: 14, bottom: 14, left: 3, right: 3 }}
    onPress={onPress}
    style={styles.solid}
  >
    <Text style={styles.solidText}>{name}</Text>
  </PressArea>
);

export const DiscountTags = ({ itemDiscount = 0, isPostageDiscount, isSpotDiscount, isDiscountRelease }: Discounts) => (
  <>
    {isPostageDiscount && <Campaign name="运费立减" onPress={openPostageDiscount} />}
    {isSpotDiscount && <Campaign name="现货立减" onPress={openSpotDiscount} />}
    {itemDiscount > 0 && (
      <View style={styles.pale}>
        <Text style={styles.paleText}>{`下单减 ${formatPrice(itemDiscount, 0)} 元`}</Text>
      </View>
    )}
    {isDiscountRelease && (
      <View style={styles.solid}>
        <Text style={styles.solidText}>立减大放送</Text>
      </View>
    )}
  </>
);

const box = { height: 16, paddingHorizontal: 5, justifyContent: 'center', borderRadius: 3 } as const;
const text = { fontSize: 10, lineHeight: 14, fontWeight: Theme.text_weight_medium } as const;

const styles = Theme.createStyle({
  solid: { ...box, backgroundColor: Theme.color_hightlight },
  solidText: { ...text, color: Theme.color_background },
  pale: { ...box, backgroundColor: Theme.companions.selected_fill },
  paleText: { ...text, color: Theme.color_hightlight },
});
