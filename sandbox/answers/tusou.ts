/*
 * Finds the goods of a site that resemble a picture. `see` gets the analysed picture, either from
 * `known` by its cache key or by reading and analysing the file. `search` then filters the goods,
 * compares them with the picture, and orders and pages the result. Its answer carries the cache
 * key, so that requests for further pages or other filters need not send the picture again.
 */
import type { ImageSearchQuery, ImageSearchResult, ImageSearchSort } from '@/framework/api/records/imageSearch';
import type { GoodsSort } from '@/framework/api/records/goods';
import { renderPicture } from '../pictures/renderPicture';
import type { Area } from '../pictures/pixels';
import { goodsOfSite } from '../world/goods/goods';
import { likePicture, lookAt, type FoundGoods, type SearchedPicture } from '../world/goods/searchByPicture';
import { searchGoods } from '../world/goods/searchGoods';
import { pageOf } from '../world/paging';
import { findUpload, type Upload } from '../world/uploads';
import { area, type World } from '../world/World';
import { refuse } from '../world/refuse';
import { type Answers, type Caller } from './answer';
import { viewerOf } from './viewerOf';
import { goodsRow } from './shapes/goods';

/** Pictures analysed before, by the cache key in their answer. */
const known = area(() => new Map<string, SearchedPicture>());

const fromBase64 = (type: string, data: string): Upload => ({ type, body: Buffer.from(data, 'base64') });

/** The request has the picture itself, or the address of one that the platform stores. */
const fileOf = (world: World, { picUrl = '', pic }: ImageSearchQuery): Upload | undefined => {
  // A picture in `pic` takes precedence over `picUrl`. JPEG files start with the bytes FF D8 FF,
  // which read `/9j/` in base64; anything else is taken for a PNG.
  if (pic) return fromBase64(pic.startsWith('/9j/') ? 'image/jpeg' : 'image/png', pic);
  const [, type, data] = /^data:([\w/+.-]+);base64,(.+)$/s.exec(picUrl) ?? [];
  if (type && data) return fromBase64(type, data);
  const [path] = /\/pictures\/[^?#]*/.exec(decodeURI(picUrl)) ?? [];
  // The platform's own pictures are analysed without their background.
  const drawn = path && renderPicture(path.replace('/goods/', '/bare/'));
  // An upload stored under the path wins over a picture drawn for it.
  return (path && findUpload(world, path)) || (drawn ? { type: 'image/png', body: drawn } : undefined);
};

/** "x1,x2,y1,y2" */
const areaOf = (region?: string): Area | undefined => {
  // The request lists both x values first, whereas an `Area` is a pair of corners: "0,100,20,80"
  // becomes [0, 20, 100, 80]. Fewer than four values mean no area.
  const [x1, x2, y1, y2] = (region ?? '').split(',').map(Number);
  return y2 === undefined ? undefined : [x1 ?? 0, y1 ?? 0, x2 ?? 0, y2];
};

const see = (world: World, query: ImageSearchQuery): [cacheKey: string, picture: SearchedPicture] => {
  const seen = known(world);
  // With a known cache key, the picture and region in the query are ignored. An unknown key falls
  // through to the analysis.
  const before = seen.get(query.cacheKey);
  if (before) return [query.cacheKey, before];
  const file = fileOf(world, query);
  const picture = (file && lookAt(file.body, file.type, areaOf(query.region))) ?? refuse('图片无法识别，请换一张试试');
  // Entries are only ever added, so the size gives a fresh number: after two pictures the next key
  // is `picture-3`.
  const cacheKey = `picture-${seen.size + 1}`;
  seen.set(cacheKey, picture);
  return [cacheKey, picture];
};

/**
 * Orders by likeness mean nothing to `searchGoods`, which therefore gets `default` for them;
 * `search` sorts by score afterwards.
 */
const isByLikeness = (sort?: ImageSearchSort): boolean => !sort || sort === 'default' || sort === 'score_desc';

const search = (world: World, query: ImageSearchQuery, caller: Caller): ImageSearchResult => {
  const { siteID, type, sort, cateIds, ...filters } = query;
  const [cacheKey, picture] = see(world, query);
  const asked = {
    ...filters,
    siteId: siteID,
    cateIds: cateIds?.map(String),
    sort: isByLikeness(sort) ? 'default' : (sort as GoodsSort),
  } as const;
  const goods = searchGoods(world, asked, viewerOf(query, caller));
  const found = likePicture(goods, goodsOfSite(world, siteID), picture, type === 'accurate');
  // For any other sort the goods stay in the order in which `likePicture` returns them.
  const inOrder = isByLikeness(sort) ? found.toSorted((one, other) => other.score - one.score) : found;
  const row = ({ goods, score }: FoundGoods) => {
    // Taken out of the row so that it can go back in as a number.
    const { shop_vip_level, ...shown } = goodsRow(goods, 'tusou');
    return {
      ...shown,
      shop_vip_level: Number(shop_vip_level),
      shop_service_num: goods.stall.services.map(String),
      image_search_score: score,
    };
  };
  const { items, total } = pageOf(inOrder, query, row);
  // Back from corners to the order of the request, so that a region can be sent again as it is and
  // `areaOf` reads it correctly.
  const regions = picture.regions.map(([x1, y1, x2, y2]) => [x1, x2, y1, y2].join(','));
  return { items, total, cacheKey, regions };
};

/** Search by picture, in its two generations. */
export const tusou: Answers<'tusou'> = {
  getTusouListByImg: search,
  getTusouListByBase64: search,
  // Only finds regions: nothing is put into `known`, and a picture that can't be read gives an
  // empty list where `search` would refuse.
  getTusouRegionByUrl: (world, { picUrl }) => {
    const file = fileOf(world, { picUrl } as ImageSearchQuery);
    const regions = (file && lookAt(file.body, file.type)?.regions) ?? [];
    return { regions: regions.map(([x1, y1, x2, y2]) => [x1, x2, y1, y2].join(',')) };
  },
};
