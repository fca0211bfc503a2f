import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsRow } from '../../../framework/api/records/goods';
import type { GoodsIndexQuery, GoodsSearchParams } from '../../../framework/api/records/goodsSearch';
import { EGoodsTag } from '../../../framework/config/enums/goods';
import { askAgain } from '../../../utils/common/askAgain';
import { machiningParams } from '../../../utils/search/machiningParams';
import { getCrossSiteShops } from '../../../utils/shop/getCrossSiteShops';
import { getBlockShopSids } from '../../../utils/user/blockShops';
import type { PageOf } from '../../list/Pages';
import { GoodsPages, type GoodsView, type Promotes } from './GoodsPages';

const PAGE_SIZE = 10;
const FLAGSHIP_SIZE = 8;
const FLAGSHIP = 'flagship';

/** The new goods of a site: in the usual order those of flagship stalls come first. */
export class NewGoods extends GoodsPages<GoodsSearchParams> {
  protected override readonly failureWords = '加载宝贝数据失败';

  constructor(zdid: number, onChange: (view: GoodsView) => void, choice: GoodsSearchParams = {}) {
    super(zdid, onChange, choice);
  }

  protected override async fetchPage(page: number, choice: GoodsSearchParams): Promise<PageOf<GoodsRow>> {
    const blocked = await getBlockShopSids();
    const query: GoodsIndexQuery = {
      ...machiningParams({ type: 'daily-new', site_id: this.zdid, ...choice, page, page_size: PAGE_SIZE }),
      isShow: 1,
      itemStatus: [1],
      ...(blocked.length > 0 && { notSids: blocked }),
    };
    const isLed = page === 1 && query.sort === 'default';
    const [leading, found] = await Promise.all([isLed ? this.fetchFlagship(query) : [], this.fetchFound(query)]);
    return { rows: [...leading, ...found.rows], isLast: found.isLast };
  }

  private async fetchFound({ isMerge, ...query }: GoodsIndexQuery): Promise<PageOf<GoodsRow>> {
    const others = await getCrossSiteShops({ zdid: this.zdid });
    const { data } = await askAgain(() =>
      ApiClient.item.getEsItemList({
        ...query,
        ...(isMerge && { filterIsMergeIn: [0] }),
        ...(others.length > 0 && { filterBoolShould: { shopIDs: others } }),
      }),
    );
    const { items, page, pageCount } = data;
    return { rows: items, isLast: items.length === 0 || page >= pageCount };
  }

  /** An extra: without them the list begins with the others. */
  private async fetchFlagship(query: GoodsIndexQuery): Promise<GoodsRow[]> {
    const feature = [FLAGSHIP, ...(query.feature ?? []).filter((name) => name !== FLAGSHIP)];
    try {
      const { data } = await ApiClient.item.getEsItemGroupList({
        ...query,
        feature,
        pageSize: FLAGSHIP_SIZE,
        isFail: 0,
      });
      return data.items.filter(({ tags }) => !query.preSelling || tags?.includes(EGoodsTag.PRESELL));
    } catch (error) {
      console.log('旗舰店新品未读取', error);
      return [];
    }
  }

  protected override async fetchPromotes(): Promise<Promotes | undefined> {
    const { data } = await ApiClient.market.getPromoteList({ site_id: this.zdid, advert_title: 'mrxk.goods' });
    return data;
  }
}
