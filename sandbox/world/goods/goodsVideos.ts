import type { Goods } from './goods';

/** The videos that there are, and what each of them shows. */
const videos: [name: string, garments: RegExp][] = [
  ['dresses', /dress|skirt/],
  ['bottoms', /jeans|trousers|joggers|shorts|overall/],
  ['knits', /knit|cardigan|turtleneck|sweat|hoodie/],
  ['coats', /coat|blazer|puffer|jacket/],
  ['things', /bag|backpack|sneakers|loafers|boots|throw|cushion|vase/],
];

/** The address of a goods' video, which is its own; empty where it has none. */
export const goodsVideo = ({ gid, garment, hasVideo }: Goods): string => {
  const [name = 'tops'] = videos.find(([, garments]) => garments.test(garment)) ?? [];
  return hasVideo ? `/videos/${gid}/${name}.mp4` : '';
};
