import type { Ref } from 'react';
import type { View } from 'react-native';
import { Deferred } from '../../../../components/base/Deferred';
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
import { EarlierNotice } from './EarlierNotice';
import { PostageNotice } from './price/PostageNotice';
import { WaitingHead } from './waiting/WaitingHead';
import { WaitingSections } from './waiting/WaitingSections';
import { WaitingSku } from './waiting/WaitingSku';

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
      <ItemActivityBanner data={page.adBanners} />
      {goods.gid || opened.itemTitle ? (
        <ItemPriceBlock
          data={goods}
          storeKey={opened.storeKey}
          card={opened}
          isInvailed={page.isInvailed}
          isWhole={page.isWhole}
          itemDiscount={page.discount}
          isPostageDiscount={page.isPostageDiscount}
          isSpotDiscount={checkIsSpotDiscount(goods)}
          isDiscountRelease={checkIsDiscountRelease(goods)}
          isPostageFree={goods.gid ? checkIsPostageFree(goods) : opened.isPostageFree}
          shareIconRef={shareIconRef}
          stopVideo={stopVideo}
        />
      ) : (
        <WaitingHead />
      )}
      <Deferred>
        {page.isWhole ? (
          <>
            {/* These come with the rest, below the price: above it they would push it away. */}
            {page.isFromEarlier && <EarlierNotice onReload={onReload} />}
            <ShopStopNotice shopInfo={{ serviceNum: shopInfo?.service_num, shopExtend: shopInfo?.shopExtend }} />
            {page.isPostageDiscount && page.isFreeFee && <PostageNotice />}
            {sku ? <ItemSkuBar sku={sku} showSaleAttrMultiSheet={showModal} /> : <WaitingSku />}
            {!shopInfo?.is_flagship && <ItemTrainAdGoods data={page.adTrains} />}
            <ItemShopCard shopInfo={shopInfo} stopVideo={stopVideo} channel={opened.channel} />
            {page.serviceItems.length > 0 && <ItemServiceBar serviceItems={page.serviceItems} />}
          </>
        ) : (
          <WaitingSections />
        )}
      </Deferred>
    </>
  );
};
