import type { Ref } from 'react';
import type { View } from 'react-native';
import { Later } from '../../../../components/base/Later';
import { ShopStopNotice } from '../../../../parts/shop/ShopStopNotice';
import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';
import { checkIsDiscountRelease, checkIsPostageFree, checkIsSpotDiscount } from '../../../../utils/item/tags';
import type { GoodsPage } from '../GoodsPage';
import type { ItemDetailContentProps } from '../ItemDetailContent';
import { ItemMediaSwiper } from '../media/ItemMediaSwiper';
import type { ItemVideoPlayerHandle } from '../media/ItemVideoPlayer';
import { mediaOf } from '../media/mediaOf';
import { ItemActivityBanner } from './ItemActivityBanner';
import { ItemPriceBlock } from './ItemPriceBlock';
import { ItemServiceBar } from './ItemServiceBar';
import { ItemShopCard } from './ItemShopCard';
import { ItemSkuBar } from './ItemSkuBar';
import { ItemTrainAdGoods } from './ItemTrainAdGoods';
import { BoxSkeleton } from './BoxSkeleton';
import { EarlierNotice } from './EarlierNotice';

interface Props {
  goods: Partial<LoadedGoods>;
  page: GoodsPage;
  opened: ItemDetailContentProps;
  videoRef: Ref<ItemVideoPlayerHandle>;
  shareIconRef: Ref<View>;
  stopVideo: () => void;
  showModal: () => void;
  onReload: () => Promise<void>;
}

/** The page from the pictures down to the services. */
export const GoodsSections = (props: Props) => {
  const { goods, page, opened, videoRef, shareIconRef, stopVideo, showModal, onReload } = props;
  const { shopInfo, sku } = goods;
  return (
    <>
      <ItemMediaSwiper
        {...mediaOf(goods, opened.itemImg)}
        itemInfo={goods}
        itemImg={opened.itemImg}
        getVideoRef={videoRef}
      />
      {page.isFromEarlier && <EarlierNotice onReload={onReload} />}
      <ItemActivityBanner data={page.adBanners} />
      <ShopStopNotice shopInfo={{ serviceNum: shopInfo?.service_num, shopExtend: shopInfo?.shopExtend }} />
      <ItemPriceBlock
        data={goods}
        storeKey={opened.storeKey}
        itemTitle={opened.itemTitle}
        itemPrice={opened.itemPrice}
        itemNo={opened.itemNo}
        isInvailed={page.isInvailed}
        isFreeFee={page.isFreeFee}
        itemDiscount={page.discount}
        isPostageDiscount={page.isPostageDiscount}
        isSpotDiscount={checkIsSpotDiscount(goods)}
        isDiscountRelease={checkIsDiscountRelease(goods)}
        isPostageFree={checkIsPostageFree(goods)}
        shareIconRef={shareIconRef}
        stopVideo={stopVideo}
      />
      <Later>
        {sku && goods.item_pic_url ? (
          <ItemSkuBar sku={sku} showSaleAttrMultiSheet={showModal} />
        ) : (
          <BoxSkeleton height={70} />
        )}
        {!shopInfo?.is_flagship && <ItemTrainAdGoods data={page.adTrains} />}
        {shopInfo ? (
          <ItemShopCard shopInfo={shopInfo} stopVideo={stopVideo} channel={opened.channel} />
        ) : (
          <BoxSkeleton height={76} hasGap />
        )}
        {page.serviceItems.length > 0 && <ItemServiceBar serviceItems={page.serviceItems} />}
      </Later>
    </>
  );
};
