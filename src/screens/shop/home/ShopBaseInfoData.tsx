import { Text, View } from 'react-native';
import { ShopFlagStatus } from '../../../components/shop/ShopFlagStatus';
import * as Theme from '../../../components/theme/Theme';
import { FollowButton } from '../../../parts/shop/FollowButton';
import { checkIsSupplyChain } from '../../../utils/shop/checkIsSupplyChain';
import type { Stall } from './stallKind';

interface Props {
  data: Stall;
  /** On the ground of a special stall. */
  isOnDark?: boolean;
}

/** Places behind this one say nothing. */
const LAST_PLACE = 2000;

/** Who the stall is. */
export const ShopBaseInfoData = ({ data, isOnDark }: Props) => {
  const { shop_id, shop_name, service_num, main_cate_name = '', ranking = 0 } = data;
  const facts = [
    main_cate_name.replaceAll(',', ' '),
    ranking > 0 && ranking <= LAST_PLACE ? `排名 ${ranking}` : '',
  ].filter(Boolean);
  return (
    <View style={styles.data}>
      <View style={styles.line}>
        <Text role="heading" numberOfLines={1} ellipsizeMode="tail" style={[styles.name, isOnDark && styles.white]}>
          {shop_name}
        </Text>
        <FollowButton shopID={shop_id} isSupplyChain={checkIsSupplyChain(service_num)} style={styles.follow} />
      </View>
      <View style={[styles.line, styles.second]}>
        <ShopFlagStatus shopCaption={data} showVipSperatorLine={false} showIconShopYears showIconInvoice />
        {facts.map((fact, index) => (
          <View key={index} style={[styles.line, styles.fact]}>
            <View style={[styles.divider, isOnDark && styles.paleDivider]} />
            <Text numberOfLines={1} ellipsizeMode="tail" style={[styles.factText, isOnDark && styles.white]}>
              {fact}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  data: { flex: 1, justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  second: { marginTop: 6 },
  name: {
    flexShrink: 1,
    maxWidth: 220,
    fontSize: Theme.font_size_display_sm,
    lineHeight: 24,
    fontWeight: '700',
    color: Theme.color_theme_darker,
  },
  white: { color: Theme.color_background },
  follow: { marginLeft: 6 },
  fact: { flexShrink: 1 },
  divider: { width: 1, height: 12, marginHorizontal: 6, backgroundColor: Theme.color_gray },
  paleDivider: { backgroundColor: Theme.alpha(Theme.color_background, 0.4) },
  factText: { flexShrink: 1, maxWidth: 120, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
});
