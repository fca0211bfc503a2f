import { Text, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';

interface Props {
  children: string;
  kind?: keyof typeof kinds;
  /** The background colour, for kinds without one of their own, such as sales channels. */
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** A label of a word or two for a special property of goods, stalls and addresses. */
export const Label = ({ children, kind = 'campaign', color, style }: Props) => {
  const [box, text] = kinds[kind];
  return (
    <View style={[styles.box, box, color !== undefined && { backgroundColor: color }, style]}>
      <Text numberOfLines={1} style={[styles.text, text]}>
        {children}
      </Text>
    </View>
  );
};

const styles = Theme.createStyle({
  box: {
    height: 16,
    maxWidth: '100%',
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 3,
  },
  text: { fontSize: 10, lineHeight: 14, fontWeight: Theme.text_weight_medium, color: Theme.color_background },

  red: { backgroundColor: Theme.color_hightlight },
  green: { backgroundColor: Theme.companions.in_stock },
  violet: { backgroundColor: Theme.companions.pre_sale },

  paleRed: { backgroundColor: Theme.companions.selected_fill },
  redText: { color: Theme.color_hightlight },
  paleYellow: { backgroundColor: Theme.color_tip_bg },
  brownText: { color: Theme.color_tips },

  outline: {
    height: 14,
    paddingHorizontal: 3,
    borderWidth: Theme.border_width_sm,
    borderColor: Theme.color_hightlight,
  },
  tinyRedText: { fontSize: 9, lineHeight: 12, fontWeight: '400', color: Theme.color_hightlight },

  grey: { height: 20, paddingHorizontal: 6, backgroundColor: Theme.companions.chip_fill },
  greyText: { fontSize: 12, lineHeight: 16, fontWeight: '400', color: Theme.color_base },
});

const kinds = {
  /** A campaign of the platform; "推荐" before a title. */
  campaign: [styles.red, undefined],
  postageFree: [styles.green, undefined],
  preSale: [styles.violet, undefined],
  /** What the buyer gets or has chosen: "下单减 5 元", "默认". */
  offer: [styles.paleRed, styles.redText],
  /** Temporary: "临时". */
  passing: [styles.paleYellow, styles.brownText],
  /** Beside a price or a name: "现货立减", "商家". */
  remark: [styles.outline, styles.tinyRedText],
  /** What a stall or a factory does: "大衣", "包工包料". */
  trade: [styles.grey, styles.greyText],
} as const;
