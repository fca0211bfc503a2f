import { EGoodsTag } from '@/framework/config/enums/goods';
import type { RuleAdvertGoods } from '@/framework/api/records/advert';
import type { GoodsDetail, GoodsRow } from '@/framework/api/records/goods';
import type { ShopGoodsRow, ShopManagedGoods } from '@/framework/api/records/goodsSearch';
import { timeText } from '../../world/Clock';
import { videoSizeOf } from '../../world/videos/videoFiles';
import { uniqueKeyOf, type Goods } from '../../world/goods/goods';
import { goodsPicture, goodsPictures } from '../../world/goods/goodsPictures';
import { goodsVideo } from '../../world/goods/goodsVideos';
import { materialsOf, propertiesOf, weightOf } from '../../world/goods/materials';
import { isShort } from '../../world/goods/outOfStock';
import { skuLines } from '../../world/goods/skuLines';
import { isFromTaobao } from '../../world/stalls/taobaoSync';
import type { World } from '../../world/World';
import { asFigure } from './asFigure';
import { asJoined } from './asJoined';
import { flag } from './flag';
import { rawVipLevel } from './stall';

/* A goods as the platform's services write it, one function each. */

/** What every goods record shares. */
const facts = (goods: Goods, spm: string) => ({
  gid: goods.gid,
  gid_unique: uniqueKeyOf(goods),
  item_id: 600000000000 + goods.gid,
  item_title: goods.title,
  item_no: asFigure(goods.itemNo),
  item_price_pifa: goods.pricePifa,
  item_price: goods.price,
  item_price_min_retail: Math.ceil(goods.pricePifa * 1.3),
  item_pic_url: goodsPicture(goods),
  zdid: goods.stall.zdid,
  sid: goods.stall.sid,
  shop_name: goods.stall.shopName,
  shop_market_name: goods.stall.market.name,
  shop_market_id: goods.stall.market.id,
  shop_floor_name: goods.stall.floor.name,
  shop_dangkou_no: goods.stall.dangkouNo,
  hot_level: goods.hotLevel,
  is_available: flag(goods.isAvailable),
  tags: goods.tags,
  is_show: flag(goods.isOnSale),
  item_status: goods.isOnSale ? 1 : -1,
  is_real_shot: flag(goods.isRealShot),
  has_video: flag(goods.hasVideo),
  video_url: goodsVideo(goods),
  item_extend: { is_video: flag(goods.hasVideo), recommend: flag(goods.isPinned) },
  item_created: timeText(goods.created),
  item_cid: goods.category.cid,
  spm,
});

/** `spm` says where the row was shown. */
export const goodsRow = (goods: Goods, spm = 'list'): GoodsRow => ({
  ...facts(goods, `${spm}.${goods.gid}`),
  tags: asJoined(goods.tags),
  item_pic_url_list: goodsPictures(goods).join(';'),
  shop_service_num: asFigure(goods.stall.services.join(',')),
  isPostageDiscount: false,
  is_pre_sale: flag(goods.tags.includes(EGoodsTag.PRESELL)),
  is_flagship_item: flag(goods.stall.isFlagship),
  shop_is_gold: flag(goods.stall.isGold),
  shop_vip_level: rawVipLevel(goods.stall),
});

export const goodsDetail = (world: World, goods: Goods, spm: string): GoodsDetail => ({
  ...facts(goods, spm),
  item_pic_url_list: goodsPictures(goods),
  shop_service_num: goods.stall.services.map(String),
  skus: skuLines(world, goods),
  item_props_name: propertiesOf(goods)
    .map(([name, value], index) => `${20000 + index}:${30000 + index}:${name}:${value}`)
    .join(';'),
  item_input_str: materialsOf(goods)
    .map(({ name, percentage }) => `${percentage}%${name}`)
    .join(','),
  item_tag_colors: asJoined(goods.colours),
  item_tag_sizes: goods.sizes,
  video_img: goods.hasVideo ? goodsPicture(goods) : '',
  video_size: videoSizeOf(world, goods),
  goods_mobile_url: `/pages/item/${goods.gid}`,
  data_extend: { materials: materialsOf(goods), weight: weightOf(goods) },
});

export const shopGoodsRow = (goods: Goods): ShopGoodsRow => ({
  ...goodsRow(goods, 'shop'),
  new_time: timeText(goods.created),
  mtsp_hot_level: goods.hotLevel,
});

export const managedGoods = (world: World, goods: Goods): ShopManagedGoods => ({
  gid: goods.gid,
  gid_unique: uniqueKeyOf(goods),
  item_no: goods.itemNo,
  item_title: goods.title,
  item_pic_url: goodsPicture(goods),
  item_status: goods.isOnSale ? 1 : -1,
  item_type: isFromTaobao(world, goods) ? 1 : 11,
  stock_status: flag(isShort(world, goods)),
  item_extend: { recommend: flag(goods.isPinned), showcase: flag(goods.isInShowcase) },
  lowestPrice: goods.pricePifa,
  item_price: goods.price,
  item_created: timeText(goods.created),
  item_delist_time: goods.delisted ? timeText(goods.delisted) : '',
});

export const advertisedGoods = (goods: Goods): RuleAdvertGoods => ({
  goods_id: goods.gid,
  gid_unique: uniqueKeyOf(goods),
  zdid: goods.stall.zdid,
  shop_id: goods.stall.sid,
  item_title: goods.title,
  item_price_pifa: goods.pricePifa,
  shop_item_user_nick: goods.stall.wangwang,
  shop_qq: goods.stall.qq,
  shop_name: goods.stall.shopName,
  market_name: goods.stall.market.name,
  floor_name: goods.stall.floor.name,
  shop_dangkou_no: goods.stall.dangkouNo,
  hot_level: goods.hotLevel,
  is_show: flag(goods.isOnSale),
  item_no: goods.itemNo,
  item_id: 600000000000 + goods.gid,
  img: [goodsPicture(goods)],
  item_created: timeText(goods.created),
  itemcat_name: goods.category.name,
  itemcat_id: goods.category.cid,
});
