import { memo, useContext, type Ref } from 'react';
import { Image, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import can_get_points_big from '@/components/vosk-img/can_get_points_big.png';
import { UserContext } from '@/framework/session/UserContext';
import { getSummaryBatchSizeData } from '@/utils/item/getSummaryBatchSizeData';
import { isPriceLoginEnabled } from '@/utils/item/isPriceLoginEnabled';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { machiningSpecialShopItemNo } from '@/utils/item/machiningSpecialShopItemNo';
import { checkIsNonRefundable } from '@/utils/item/tags';
import { DiscountTags, type Discounts } from './price/DiscountTags';
import { getPrice } from './price/getPrice';
import { NumberLine } from './price/NumberLine';
import { PRICE_LINE, PriceLine } from './price/PriceLine';
import { PriceTiers } from './price/PriceTiers';
import { SearchButton } from './price/SearchButton';
import { TitleLine } from './price/TitleLine';
import { usePointsTip } from './price/usePointsTip';
import { openSharePanel } from './goodsActions';

export interface ItemPriceBlockProps extends Discounts {
  data?: Partial<LoadedGoods>;
  isInvailed?: boolean;
  /** The blocks below are loaded. */
  isComplete?: boolean;
  isPostageFree?: boolean;
  storeKey: string;
  shareIconRef?: Ref<View>;
  stopVideo?: () => void;
}

/** Price, discounts, title and item number, under the pictures. */
export const ItemPriceBlock = memo(function ItemPriceBlock(props: ItemPriceBlockProps) {
  const { data = {}, isInvailed, storeKey, stopVideo } = props;
  const { gid, zdid, item_price_pifa } = data;
  const isLogged = Boolean(useContext(UserContext).user?.isLogged);
  const [isPointsTipShown, hidePointsTip] = usePointsTip(data.sid);
  const isLoaded = Boolean(gid);
  // Not every site shows its prices to guests.
  const isPriceKnown = isLoaded || (Boolean(item_price_pifa) && (isLogged || Boolean(zdid)));
  const isHidden = !isLogged && isPriceLoginEnabled({ zdid }).isLimitLogin;
  const tiers = isLoaded ? getSummaryBatchSizeData(data.skus) : [];
  const hasTiers = tiers.length > 0;
  const showsTiers = hasTiers && !isHidden;
  const search = isLoaded && <SearchButton goods={data} stopVideo={stopVideo} />;
  return (
    <View style={styles.block}>
      {showsTiers ? (
        <PriceTiers tiers={tiers} />
      ) : (
        <View style={styles.prices}>
          <View style={styles.figures}>
            <PriceLine price={isPriceKnown ? getPrice(data) : undefined} isHidden={isHidden} />
            <DiscountTags {...props} />
          </View>
          {!hasTiers && search}
        </View>
      )}
      <View style={styles.titleRow}>
        <TitleLine
          title={data.item_title ?? ''}
          itemNo={data.item_no}
          isPreSale={Boolean(data.is_pre_sale)}
          isPostageFree={props.isPostageFree}
          isInvailed={isInvailed}
          shareIconRef={props.shareIconRef}
          onShare={() => openSharePanel(storeKey, stopVideo)}
        />
        {isPointsTipShown && !isInvailed && (
          <PressArea aria-label="分享可得积分，知道了" hitSlop={4} onPress={hidePointsTip} style={styles.points}>
            <Image source={can_get_points_big} style={styles.pointsPicture} />
          </PressArea>
        )}
      </View>
      <NumberLine
        itemNo={machiningSpecialShopItemNo(data)}
        date={data.item_created?.slice(0, 10)}
        isNonRefundable={checkIsNonRefundable(data)}
        search={hasTiers && search}
      />
      {showsTiers && props.isComplete && (
        <View style={styles.tierTags}>
          <DiscountTags {...props} />
        </View>
      )}
    </View>
  );
});

const styles = Theme.createStyle({
  block: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4, backgroundColor: Theme.color_background },
  prices: { flexDirection: 'row', alignItems: 'center' },
  // Tags come late. A second line of them takes the free space around the price, and the title stays where it is.
  figures: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 6,
    ...(!Theme.isEnlarged && { height: PRICE_LINE }),
  },
  tierTags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 4 },
  // Above the next line, which the points tip overlaps.
  titleRow: { zIndex: 1 },
  points: { position: 'absolute', top: 37, right: -16 },
  pointsPicture: { width: 111, height: 37 },
});
