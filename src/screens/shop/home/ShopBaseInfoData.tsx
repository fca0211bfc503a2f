import { Text, View, type ViewStyle } from 'react-native';
import { ShopFlagStatus } from '@/components/shop/ShopFlagStatus';
import * as Theme from '@/components/theme/Theme';
import { FollowButton } from '@/parts/shop/FollowButton';
import { stringToArray } from '@/utils/common/stringToArray';
import { checkIsSupplyChain } from '@/utils/shop/checkIsSupplyChain';
import { isComplete, type Stall } from './stallKind';

interface Props {
  data: Stall;
  /** On the dark background of a special stall. */
  isOnDark?: boolean;
}

/** Lower ranks aren't shown. */
const LOWEST_SHOWN_RANK = 2000;

const Fact = ({ text, isOnDark, style }: { text: string; isOnDark?: boolean; style?: ViewStyle }) => (
  <View style={[styles.line, style]}>
    <View style={[styles.divider, isOnDark && styles.paleDivider]} />
    <Text numberOfLines={1} ellipsizeMode="tail" style={[styles.fact, isOnDark && styles.white]}>
      {text}
    </Text>
  </View>
);

/** The stall's name, badges and ranking. */
export const ShopBaseInfoData = ({ data, isOnDark }: Props) => {
  const { shop_id, shop_name, service_num, main_cate_name, ranking = 0 } = data;
  // The trades are shown only with the complete record: the years, which stand before them, come with it.
  const trades = isComplete(data) ? stringToArray(main_cate_name).join(' ') : '';
  return (
    <View style={styles.data}>
      <View style={[styles.line, styles.first]}>
        <Text role="heading" numberOfLines={1} ellipsizeMode="tail" style={[styles.name, isOnDark && styles.white]}>
          {shop_name}
        </Text>
        <FollowButton shopID={shop_id} isSupplyChain={checkIsSupplyChain(service_num)} style={styles.follow} />
      </View>
      <View style={[styles.line, styles.second]}>
        <ShopFlagStatus shopCaption={data} showVipSperatorLine={false} showIconShopYears showIconInvoice />
        {trades !== '' && <Fact text={trades} isOnDark={isOnDark} style={styles.trades} />}
        {ranking > 0 && ranking <= LOWEST_SHOWN_RANK && <Fact text={`排名 ${ranking}`} isOnDark={isOnDark} />}
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  data: { flex: 1, justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  first: { flexWrap: Theme.rowWrap },
  second: { marginTop: Theme.halfIfEnlarged(6) },
  name: {
    flexShrink: 1,
    maxWidth: 220,
    ...Theme.barNameSize(Theme.font_size_display_sm, 24),
    fontWeight: '700',
    color: Theme.color_theme_darker,
  },
  white: { color: Theme.color_background },
  follow: { marginLeft: 6 },
  trades: { flexShrink: 1, overflow: 'hidden' },
  divider: { width: 1, height: 12, marginHorizontal: 6, backgroundColor: Theme.color_gray },
  paleDivider: { backgroundColor: Theme.alpha(Theme.color_background, 0.4) },
  fact: { flexShrink: 1, maxWidth: 120, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
});
