import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { openPostageDiscount } from './campaigns';

/** For goods whose site takes no dropship fee while the stall pays part of the postage. */
export const PostageNotice = () => (
  <View style={styles.ground}>
    <View style={styles.notice}>
      <Text style={styles.text}>
        本商品除代发服务费、质检费<Text style={styles.amount}>0元</Text>，另额外运费
        <Text style={styles.amount}>-1元</Text>
      </Text>
      <PressArea
        aria-label="运费立减详情"
        hitSlop={{ top: 14, bottom: 14, left: 8, right: 8 }}
        onPress={openPostageDiscount}
        style={styles.more}
      >
        <Text style={styles.moreText}>详情</Text>
        <ZIcon type={GLYPHS.rightSmall} size={10} color={Theme.color_hightlight} />
      </PressArea>
    </View>
  </View>
);

const styles = Theme.createStyle({
  ground: { paddingHorizontal: 16, paddingVertical: 4, backgroundColor: Theme.color_background },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderRadius: 4,
    backgroundColor: Theme.companions.selected_fill,
  },
  text: { ...Theme.commonStyles.font_tip_sm_darker, flex: 1, lineHeight: 18 },
  amount: { fontWeight: Theme.text_weight_medium, color: Theme.color_hightlight },
  more: { flexDirection: 'row', alignItems: 'center', marginLeft: 8 },
  moreText: { ...Theme.commonStyles.text_highlight_small, marginRight: 2 },
});
