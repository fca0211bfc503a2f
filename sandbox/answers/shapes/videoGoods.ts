import type { VideoGoods } from '../../../src/framework/api/records/video';
import type { Account } from '../../world/accounts';
import { filmLikesOf, isFilmLiked } from '../../world/films/filmLikes';
import { filmSizeOf } from '../../world/films/films';
import { isFollowed } from '../../world/follows';
import type { Goods } from '../../world/goods/goods';
import { goodsPicture } from '../../world/goods/goodsPictures';
import type { World } from '../../world/World';
import { flag } from './flag';
import { goodsRow } from './goods';

export const videoGoods = (world: World, goods: Goods, user: Account | undefined): VideoGoods => ({
  ...goodsRow(goods, 'video'),
  shop_vip_level: String(goods.stall.vipLevel),
  video_img: goodsPicture(goods),
  video_size: filmSizeOf(world, goods),
  goods_mobile_url: `/pages/item/${goods.gid}`,
  favourite_status: flag(isFollowed(world, user, 'goods', goods.gid)),
  video_like_status: flag(isFilmLiked(world, goods, user)),
  video_like_num: filmLikesOf(world, goods),
});
