import type { NewsPost, NewsPostDetail, NewsPostGoods } from '@/framework/api/records/post';
import type { Account } from '../../world/accounts';
import { timeText } from '../../world/Clock';
import { isFollowed } from '../../world/follows';
import type { Goods } from '../../world/goods/goods';
import { goodsPicture } from '../../world/goods/goodsPictures';
import type { Post } from '../../world/posts/Post';
import { isPostLiked } from '../../world/posts/posts';
import { wordsIn } from '../../world/posts/searchPosts';
import { findSite } from '../../world/sites';
import type { World } from '../../world/World';
import { flag } from './flag';
import { placeOf, stallRow } from './stall';

const postGoods = (goods: Goods): NewsPostGoods => ({
  gid: goods.gid,
  item_pic_url: goodsPicture(goods),
  item_title: goods.title,
  item_price_pifa: goods.pricePifa,
  item_no: goods.itemNo,
});

const stallBehind = (world: World, { stall }: Post, reader: Account | undefined): NewsPost['shop'] => {
  const { sid, shop_name, is_flagship, is_gold, renqi, vip_level, service_num } = stallRow(stall);
  return {
    sid,
    shop_name,
    is_flagship,
    is_gold,
    renqi,
    vip_level,
    service_num,
    ...placeOf(stall),
    city_name: findSite(stall.zdid)?.zd_name ?? '',
    is_collect: flag(isFollowed(world, reader, 'stalls', sid)),
  };
};

const videoFacts = ({ video }: Post) => ({
  video_url: video?.path ?? '',
  video_img: video?.cover ?? '',
  video_resolution: video ? `${video.width}x${video.height}` : '',
  video_size: video?.bytes ?? 0,
});

/** `keyword` is what the reader has searched for. */
export const newsPost = (world: World, post: Post, reader: Account | undefined, keyword?: string): NewsPost => ({
  id: post.id,
  shop: stallBehind(world, post, reader),
  shop_id: post.stall.sid,
  title: post.title,
  item_no: post.itemNo,
  price: post.price,
  img_list: post.pictures,
  ...videoFacts(post),
  attach_link: post.hasLink ? 1 : 2,
  goods: post.goods && postGoods(post.goods),
  goods_wap_url: `/pages/post/${post.id}`,
  is_sender: flag(reader !== undefined && post.stall.ownerId === reader.id),
  is_good: flag(isPostLiked(post, reader)),
  created_ts: post.created,
  created_at: timeText(post.created),
  check_status: post.status,
  highlight: keyword ? wordsIn(post, keyword) : undefined,
});

export const newsPostDetail = (post: Post): NewsPostDetail => ({
  title: post.title,
  item_no: post.itemNo,
  price: post.price,
  attach_link: post.hasLink ? 1 : 2,
  imgs: post.pictures.map((img) => ({ img })),
  ...videoFacts(post),
  video_duration: post.video?.seconds ?? 0,
  goods: post.goods && postGoods(post.goods),
  shop_id: post.stall.sid,
  goods_id: post.goods?.gid ?? null,
  check: post.faults.map(({ picture, reason }) => ({ img: picture, reason })),
});
