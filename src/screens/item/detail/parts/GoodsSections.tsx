import type { Ref } from 'react';
import type { View } from 'react-native';
import { Deferred } from '@/components/base/Deferred';
import { ShopStopNotice } from '@/parts/shop/ShopStopNotice';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { checkIsDiscountRelease, checkIsPostageFree, checkIsSpotDiscount } from '@/utils/item/tags';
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
import { CachedNotice } from './CachedNotice';
import { PostageNotice } from './price/PostageNotice';
import { WaitingHead } from './waiting/WaitingHead';
import { WaitingSections } from './waiting/WaitingSections';
import { WaitingSku } from './waiting/WaitingSku';

interface Props {
  goods: Partial<LoadedGoods>;
  page: GoodsPage;
  routeProps: ItemDetailContentProps;
  videoRef: Ref<ItemVideoPlayerHandle>;
  shareIconRef: Ref<View>;
  stopVideo: () => void;
  showModal: () => void;
  onReload: () => Promise<void>;
}

/** The page from the pictures down to the services. */
export const GoodsSections = (props: Props) => {
  const { goods, page, routeProps, videoRef, shareIconRef, stopVideo, showModal, onReload } = props;
  const { shopInfo, sku } = goods;
  return (
    <>
      <ItemMediaSwiper {...mediaOf(goods)} itemInfo={goods} itemImg={routeProps.itemImg} getVideoRef={videoRef} />
      <ItemActivityBanner data={page.adBanners} />
      {goods.gid || goods.item_title ? (
        <ItemPriceBlock
          data={goods}
          storeKey={routeProps.storeKey}
          isInvailed={page.isInvailed}
          isComplete={page.isComplete}
          itemDiscount={page.discount}
          isPostageDiscount={page.isPostageDiscount}
          isSpotDiscount={checkIsSpotDiscount(goods)}
          isDiscountRelease={checkIsDiscountRelease(goods)}
          isPostageFree={checkIsPostageFree(goods)}
          shareIconRef={shareIconRef}
          stopVideo={stopVideo}
        />
      ) : (
        <WaitingHead />
      )}
      <Deferred>
        {page.isComplete ? (
          <>
            {/* Loaded later: above the price these would push it down. */}
            {page.isCached && <CachedNotice onReload={onReload} />}
            <ShopStopNotice shopInfo={{ serviceNum: shopInfo?.service_num, shopExtend: shopInfo?.shopExtend }} />
            {page.isPostageDiscount && page.isFreeFee && <PostageNotice />}
            {sku ? <ItemSkuBar sku={sku} showSaleAttrMultiSheet={showModal} /> : <WaitingSku />}
            {!shopInfo?.is_flagship && <ItemTrainAdGoods data={page.adTrains} />}
            <ItemShopCard shopInfo={shopInfo} stopVideo={stopVideo} channel={routeProps.channel} />
            {page.serviceItems.length > 0 && <ItemServiceBar serviceItems={page.serviceItems} />}
          </>
        ) : (
          <WaitingSections />
        )}
      </Deferred>
    </>
  );
};
