import type { VideoGoods } from '@/framework/api/records/video';
import type { Account } from '../../world/accounts';
import { videoLikesOf, isVideoLiked } from '../../world/videos/videoLikes';
import { videoSizeOf } from '../../world/videos/videoFiles';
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
  video_size: videoSizeOf(world, goods),
  goods_mobile_url: `/pages/item/${goods.gid}`,
  favourite_status: flag(isFollowed(world, user, 'goods', goods.gid)),
  video_like_status: flag(isVideoLiked(world, goods, user)),
  video_like_num: videoLikesOf(world, goods),
});
