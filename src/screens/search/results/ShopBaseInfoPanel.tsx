import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ShopFlagStatus } from '@/components/shop/ShopFlagStatus';
import * as Theme from '@/components/theme/Theme';
import { FollowButton } from '@/parts/shop/FollowButton';
import type { ShopDetail } from '@/utils/shop/ShopDetail';

interface Props {
  shopDetailData: ShopDetail;
  onPress: () => void;
}

/** A stall with its badges and what it sells, above the goods of others. */
export const ShopBaseInfoPanel = ({ shopDetailData, onPress }: Props) => {
  const { shop_id, shop_name = '', main_cate_name } = shopDetailData;
  const trades = String(main_cate_name ?? '').replaceAll(',', ' ');
  return (
    <View style={styles.band}>
      <View style={styles.card}>
        {/* The follow button lies over the pressable card, not in it: a screen reader finds no button in a button. */}
        <PressArea aria-label={`进店逛逛，${shop_name}`} onPress={onPress} style={Theme.absoluteFillObject} />
        <View pointerEvents="box-none" style={styles.words}>
          <View pointerEvents="box-none" style={styles.line}>
            <View aria-hidden pointerEvents="none" style={styles.nameArea}>
              <Text numberOfLines={1} style={Theme.commonStyles.list_title_darker}>
                {shop_name}
              </Text>
            </View>
            <FollowButton shopID={shop_id} style={styles.follow} />
          </View>
          <View aria-hidden pointerEvents="none" style={styles.line}>
            <ShopFlagStatus shopCaption={shopDetailData} showVipSperatorLine={false} showIconShopYears />
            {trades !== '' && (
              <>
                <View style={styles.divider} />
                <Text numberOfLines={1} style={styles.trades}>
                  {trades}
                </Text>
              </>
            )}
          </View>
        </View>
        <View aria-hidden pointerEvents="none" style={styles.enter}>
          <Text style={Theme.commonStyles.desc_text}>进店逛逛</Text>
          <ZIcon type={GLYPHS.right} size={10} color={Theme.color_base_} />
        </View>
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  band: { height: 80, justifyContent: 'center', paddingHorizontal: 8, backgroundColor: Theme.color_background },
  card: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderWidth: 0.5,
    borderColor: Theme.color_gray,
    borderRadius: Theme.radius_md,
  },
  words: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center' },
  nameArea: { flexShrink: 1 },
  follow: { marginLeft: 8 },
  divider: { width: 1, height: 10, marginHorizontal: 6, backgroundColor: Theme.color_gray },
  trades: { ...Theme.commonStyles.font_tip_sm, flexShrink: 1 },
  enter: { flexDirection: 'row', alignItems: 'center', gap: 2, marginLeft: 8 },
});
