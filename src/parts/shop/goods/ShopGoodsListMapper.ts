import type { GoodsRow } from '@/framework/api/records/goods';
import type { ShopGoodsListQuery, ShopGoodsRow } from '@/framework/api/records/goodsSearch';
import type { Page } from '@/framework/api/records/paging';

/** The query for the goods of a stall. */
export interface StallGoodsInput {
  id?: number | string;
  page?: number;
  keyword?: string;
  sort?: string;
  video?: 0 | 1;
  /** The keyword that led to the stall: matching goods come first. */
  slouching_keyword?: string;
  /** A category of the stall's Taobao shop; 0 for all. */
  cate_id?: number | string;
  /** The stall's own categories on this platform, joined by ",". */
  scid?: number | string;
}

const sortTypes: Record<string, ShopGoodsListQuery['sortType']> = {
  new_desc: 'newDesc',
  price_asc: 'pifaPriceAsc',
  price_desc: 'pifaPriceDesc',
  daifa_desc: 'orderNumDesc',
  video: 'videoDesc',
};

export const machiningParams = (input: StallGoodsInput): ShopGoodsListQuery => {
  const { id, page, keyword, sort = '', video, slouching_keyword, cate_id, scid = '' } = input;
  const cids = String(scid).split(',').filter(Boolean);
  return {
    sortType: sortTypes[sort] ?? 'default',
    ...(page && { page }),
    ...(keyword && { keyWord: keyword }),
    ...(Number(id) && { sid: Number(id) }),
    ...(video !== undefined && { isVideo: video }),
    ...(slouching_keyword && { mainCateNameKeyWord: slouching_keyword }),
    ...(cate_id !== undefined && { cateID: Number(cate_id) }),
    ...(cids.length > 0 && { shopCidStrArr: cids }),
  };
};

export interface ShopGoodsListPage {
  page: number;
  page_size: number;
  /** Over all pages. */
  total: number;
  items: (GoodsRow & Pick<ShopGoodsRow, 'new_time'>)[];
}

/** Converts the goods into the rows of all lists: the site of their stall decides about prices and badges. */
export const machiningRes = ({
  shop,
  goods,
}: {
  shop?: { zdid: number };
  goods: Page<ShopGoodsRow>;
}): ShopGoodsListPage => ({
  page: goods.page,
  page_size: goods.pageSize,
  total: goods.total,
  items: goods.items.map((row) => ({
    ...row,
    is_shipai: row.is_real_shot,
    zdid: shop?.zdid ?? row.zdid,
  })),
});
