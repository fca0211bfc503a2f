import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ShopFlagStatus } from '@/components/shop/ShopFlagStatus';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { openShop } from '@/parts/shop/openShop';
import type { ShopDetail } from '@/utils/shop/ShopDetail';
import { addressOf } from '../detail/parts/ItemShopCard';

interface Props {
  shopId: number;
  shopName: string;
  /** Absent until it has loaded, and if that fails. */
  stall?: ShopDetail;
  isWaiting: boolean;
}

/** The stall that the goods were bought at. */
export const SnapshotStall = ({ shopId, shopName, stall, isWaiting }: Props) => (
  <View style={styles.card}>
    <View style={styles.words}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {shopName}
        </Text>
        {stall && <ShopFlagStatus shopCaption={stall} showIconShopYears size={14} wrapperStyle={styles.flags} />}
      </View>
      {stall &&
        [`主营：${stall.main_cate_name?.replace(',', ' ') || '暂无'}`, addressOf(stall)].map((text, index) => (
          <Text key={index} numberOfLines={Theme.nameLines} style={styles.about}>
            {text}
          </Text>
        ))}
      {isWaiting && (
        <Skeleton style={styles.waiting}>
          <SkeletonLine weights={84} />
          <SkeletonLine weights={60} />
        </Skeleton>
      )}
    </View>
    <PressArea
      hitSlop={8}
      onPress={() => openShop({ shop_name: shopName, ...stall }, { id: shopId })}
      style={styles.enter}
    >
      <Text style={styles.enterText}>进店逛逛</Text>
    </PressArea>
  </View>
);

const LINE = 18;

const styles = Theme.createStyle({
  card: {
    marginHorizontal: 12,
    padding: 12,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    borderRadius: 16,
    backgroundColor: Theme.color_background,
  },
  words: { flex: 1, flexBasis: 100 },
  line: { flexDirection: 'row', flexWrap: Theme.rowWrap, alignItems: 'center', marginBottom: 4 },
  name: { ...Theme.commonStyles.desc_title_bold, flexShrink: 1 },
  flags: { marginLeft: 6 },
  about: { ...Theme.commonStyles.font_brief, lineHeight: LINE },
  waiting: { height: 2 * LINE, justifyContent: 'space-evenly' },
  enter: {
    marginLeft: 'auto',
    height: 30,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: Theme.color_theme,
  },
  enterText: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: Theme.color_background },
});
