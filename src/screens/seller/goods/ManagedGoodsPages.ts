import { ApiClient } from '../../../framework/api/ApiClient';
import type { ShopManagedGoods } from '../../../framework/api/records/goodsSearch';
import { changes } from '../../../framework/events/changes';
import { isLastPage } from '../../../parts/list/isLastPage';
import type { PageOf } from '../../../parts/list/Pages';
import { ShrinkingPages } from '../../../parts/list/ShrinkingPages';
import { sendIdempotent } from '../../../utils/common/sendIdempotent';
import { delayPromise } from '../../../utils/common/delayPromise';
import { filterParams, GOODS_STATUS, NO_FILTER, type FilterMapIndex, type GoodsStatus } from './goodsFilters';

export interface GoodsChoice {
  /** The beginning of a goods number. */
  keyword: string;
  filter: FilterMapIndex;
}

export const NO_CHOICE: GoodsChoice = { keyword: '', filter: NO_FILTER };

const INDEX_PACE = 1000;

type Mark = keyof ShopManagedGoods['item_extend'];

const noMarks: ShopManagedGoods['item_extend'] = { recommend: 0, showcase: 0 };

/** A goods that was never put forward can come without its marks. */
const withMarks = (goods: ShopManagedGoods): ShopManagedGoods => ({
  ...goods,
  item_extend: { ...noMarks, ...goods.item_extend },
});

/** Puts a goods to the top of the stall or into its showcase, and takes it out again. */
const marking = {
  recommend: [ApiClient.item.addItemRecommend, ApiClient.item.deleteItemRecommend],
  showcase: [ApiClient.item.addShowcaseRecommend, ApiClient.item.deleteShowcaseRecommend],
} as const;

/** A stall's own goods, on the shelf or off it. */
export class ManagedGoodsPages extends ShrinkingPages<ShopManagedGoods, GoodsChoice> {
  protected override readonly failureWords = '获取商品管理数据失败';
  protected override readonly dropsOldRows = true;
  protected override readonly pageSize = 15;

  private readonly shopId: string;

  constructor(
    sid: number,
    readonly status: GoodsStatus,
  ) {
    super(NO_CHOICE);
    this.shopId = String(sid);
  }

  override keyOf = ({ gid }: ShopManagedGoods): number => gid;

  protected override async fetchSinglePage(page: number, choice: GoodsChoice): Promise<PageOf<ShopManagedGoods>> {
    const { shopId, pageSize } = this;
    const { data } = await ApiClient.item.getEsShopGoodsList({
      itemStatus: [this.status],
      page,
      pageSize,
      sort: 'new_desc',
      type: 'own-shop',
      ...filterParams(choice.filter),
      prefixItemNo: choice.keyword || undefined,
      shopId,
    });
    return { rows: data.items.map(withMarks), isLast: isLastPage(data, page, pageSize), total: data.total };
  }

  private async lookAt(gids: readonly number[]): Promise<ShopManagedGoods[]> {
    const { data } = await ApiClient.item.getEsShopGoodsList({ gids: gids.map(String), shopId: this.shopId });
    return data.items.map(withMarks);
  }

  /** After a lost answer it is looked whether the goods is already as it should be. */
  private async set(gid: number, send: () => Promise<object>, isSet: (now: ShopManagedGoods) => boolean) {
    await sendIdempotent(send, async () => (await this.lookAt([gid])).find(isSet));
    changes.emit('goods', [gid]);
  }

  async mark({ gid, item_extend }: ShopManagedGoods, mark: Mark): Promise<void> {
    const isMarked = Boolean(item_extend[mark]);
    const [add, remove] = marking[mark];
    await this.set(
      gid,
      () => (isMarked ? remove : add)({ gids: [gid] }),
      (now) => Boolean(now.item_extend[mark]) !== isMarked,
    );
    this.updateRows((rows) =>
      rows.map((row) =>
        row.gid === gid ? { ...row, item_extend: { ...row.item_extend, [mark]: isMarked ? 0 : 1 } } : row,
      ),
    );
  }

  /** To the other shelf. The goods index takes a moment to hear of it, and the list waits for that. */
  async putAway(gid: number): Promise<void> {
    const { total } = this.view;
    const item_status = this.status === GOODS_STATUS.onSale ? GOODS_STATUS.offSale : GOODS_STATUS.onSale;
    await this.set(
      gid,
      () => ApiClient.item.updateItemStatusV2({ list: [{ gid, item_status }] }),
      (now) => now.item_status === item_status,
    );
    await delayPromise(INDEX_PACE);
    this.drop([gid], total);
  }

  /** `total`: before they were gone. Further pages may have told of it since. */
  private drop(gids: readonly number[], total = this.view.total): void {
    const { length } = this.view.rows;
    this.removeRows(({ gid }) => gids.includes(gid));
    if (total && total === this.view.total) this.updateView({ total: total - (length - this.view.rows.length) });
  }

  /** Brings those of the goods up to date that are in the list. Another phone may have put them on the other shelf. */
  async renew(gids: readonly number[]): Promise<void> {
    const shown = this.view.rows.map(({ gid }) => gid).filter((gid) => gids.includes(gid));
    if (shown.length === 0) return;
    const renewed = new Map((await this.lookAt(shown)).map((row) => [row.gid, row]));
    if (renewed.size === 0) throw new Error('None of them is known any more');
    this.updateRows((rows) => rows.map((row) => renewed.get(row.gid) ?? row));
    this.drop([...renewed.values()].flatMap(({ gid, item_status }) => (item_status === this.status ? [] : [gid])));
  }
}
