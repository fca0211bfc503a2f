import type { ImageSearchQuery, ImageSearchResult } from '../records/imageSearch';
import { post, type NoParams } from './entry';

type BoxParams = { url: string; count: number; detection_object: 1 };

/** Search by picture. */
export const tusou = {
  getTusouBox: post<BoxParams, { product_types: unknown[] }>('v2/search?host=tusou', 5158),
  getTusouListByUrl: post<NoParams, unknown>('v.listbyurl?host=imagesearch', 8979),
  /** Regions are "x1,x2,y1,y2" in pixels. */
  getTusouRegionByUrl: post<{ picUrl: string; goodsID: number }, { regions: string[] }>(
    'goodsimage.regionbyurl?host=imagesearch',
    8981,
  ),
  getTusouListByBase64: post<ImageSearchQuery, ImageSearchResult>('v.listbypic?host=imagesearch', 8990),
  getTusouListByImg: post<ImageSearchQuery, ImageSearchResult>('v.app.search?host=imagesearchv3', 9169),
};
