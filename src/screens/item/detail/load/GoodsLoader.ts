import { Toast } from '../../../../components/overlay/Toast';
import { typeOfError } from '../../../../components/page/placeholderKinds';
import { ApiClient } from '../../../../framework/api/ApiClient';
import { toRequestError } from '../../../../framework/api/toRequestError';
import { Request } from '../../../../framework/session/Request';
import { Store } from '../../../../framework/store/Store';
import { askAgain } from '../../../../utils/common/askAgain';
import { delayPromise } from '../../../../utils/common/delayPromise';
import { toastFailure } from '../../../../utils/common/toastFailure';
import { goodsDetailKey, type LoadedGoods } from '../../../../utils/item/LoadedGoods';
import { fetchShopDetail } from '../../../../utils/shop/getShopDetailCommon';
import type { ShopDetail } from '../../../../utils/shop/ShopDetail';
import { checkLogin } from '../../../../utils/user/checkLogin';
import type { GoodsPage } from '../GoodsPage';
import { askForRelated, type Related } from './askForRelated';
import { fetchTrainAdvert } from './fetchAdverts';
import { fetchItemInfo, type GoodsInfo, type Visit } from './fetchItemInfo';
import { getGoodsParams } from './getGoodsParams';

interface Options extends Visit {
  /** The route key of the page. */
  storeKey: string;
  /** The stall, where the tapped card knew it. */
  stall?: { sid?: number; zdid?: number };
  show: (update: Partial<GoodsPage>) => void;
  /** The requests start with the page; what they bring waits until it has slid in. */
  untilSettled?: () => Promise<void>;
  /** Nothing more is on its way that could move the page. */
  onComplete?: () => void;
}

/**
 * A banner that comes later would push away what the thumb is about to press. It is kept for the next goods, which have
 * it at once.
 */
const BANNER_PATIENCE = 300;

const postGoodsBrowse = async (gid: number): Promise<void> => {
  if (!(await checkLogin())) return;
  try {
    await ApiClient.goodsbrowsing.postGoodsBrowse({ goods_id: gid, platform: 'mobile' });
  } catch (error) {
    console.log('浏览记录提交失败', error);
  }
};

/** The network or the servers, not the goods, are to blame: another try may help. */
const isOutage = (error: unknown): boolean => typeOfError(toRequestError(error).code) !== 'default';

/** The login had ended, and its user doesn't want another now. */
const isLoginClosed = (error: unknown): boolean =>
  toRequestError(error).code === Request.iSession?.TOKEN_UPDATE_CANCEL_CODE;

const isHidden = ({ shop_id, is_item_show }: ShopDetail): boolean =>
  !shop_id || (is_item_show !== undefined && !Number(is_item_show));

/**
 * Loads what one goods page shows: the goods with its stall into the Store, then everything that may come later. None
 * of its operations fails; what goes wrong is told by `show`.
 */
export class GoodsLoader {
  /** The last load of each kind: answers to an earlier one change nothing. */
  private readonly last = { detail: 0, description: 0 };
  private goesOnAsGuest = false;

  constructor(private readonly options: Options) {}

  /** For a page that has gone. */
  stop(): void {
    this.begin('detail');
    this.begin('description');
  }

  private begin(kind: keyof GoodsLoader['last']): () => boolean {
    const load = ++this.last[kind];
    return () => load === this.last[kind];
  }

  async loadDetail(id: number | string): Promise<void> {
    const isCurrent = this.begin('detail');
    const { show, untilSettled } = this.options;
    this.askAboutStall();
    try {
      const info = await askAgain(() => fetchItemInfo(id, this.options));
      if (!isCurrent()) return;
      if (!info) return show({ isFailed: true, isGoodsNotExist: true });
      // A phone asks only a few things at a time, and without its stall nothing of the goods can be shown.
      const stall = this.loadStall(info, isCurrent);
      const related = askForRelated(info, isCurrent);
      const shopInfo = await stall;
      await untilSettled?.();
      if (!isCurrent()) return;
      if (!shopInfo || isHidden(shopInfo)) return show({ isFailed: true, isShopDetailFailed: true });

      const goods: LoadedGoods = { ...info, shopInfo };
      this.keep(goods);
      show({ isFailed: false, isFromEarlier: false, isInvailed: !goods.is_show });
      Toast.hide();
      void postGoodsBrowse(goods.gid);
      await this.loadDetailRelate(goods, related, isCurrent);
    } catch (error) {
      if (!isCurrent()) return;
      if (this.goesOnAsGuest || !isLoginClosed(error)) return this.showEarlier(id, error);
      this.goesOnAsGuest = true;
      await this.loadDetail(id);
    }
  }

  /** Its answer is on the way already when the goods' own record asks for it: they share it. */
  private askAboutStall(): void {
    const { sid, zdid } = this.options.stall ?? {};
    if (sid && zdid) fetchShopDetail({ sid, zdid }).catch(() => undefined);
  }

  private async loadStall({ sid, zdid }: GoodsInfo, isCurrent: () => boolean): Promise<ShopDetail | undefined> {
    try {
      // Not the whole record: it goes out in the address, which servers cut off.
      return await askAgain(() => fetchShopDetail({ sid, zdid }));
    } catch (error) {
      if (isOutage(error)) throw error;
      if (isCurrent()) toastFailure(error, '获取店铺信息失败');
      return undefined;
    }
  }

  /** What an earlier visit brought is better than an error page. */
  private showEarlier(id: number | string, error: unknown): void {
    const earlier = Store.get(goodsDetailKey(id));
    if (!earlier?.gid) {
      toastFailure(error, '获取宝贝数据失败');
      return this.options.show({ isFailed: true });
    }
    this.keep(earlier);
    this.options.show({
      isFailed: false,
      isFromEarlier: true,
      isInvailed: !earlier.is_show,
      itemSpecList: getGoodsParams(earlier, earlier.sku),
    });
  }

  private async loadDetailRelate(goods: LoadedGoods, related: Related, isCurrent: () => boolean): Promise<void> {
    const tell = (update: Partial<GoodsPage>): void => {
      if (isCurrent()) this.options.show(update);
    };
    await Promise.all([
      ...related.updates.map((update) => update.then(tell)),
      Promise.race([related.banners, delayPromise(BANNER_PATIENCE)]).then(
        (adBanners) => adBanners && tell({ adBanners }),
      ),
      fetchTrainAdvert(goods.gid, goods.shopInfo.vip_level).then((adTrains) => tell({ adTrains })),
      related.standing.then((standing) => {
        if (!isCurrent()) return;
        // The user may have pressed the heart meanwhile.
        const { is_follow = standing.is_follow } = this.current() ?? {};
        this.add({ ...standing, is_follow });
      }),
      related.sku.then(({ sku, error }) => {
        if (!isCurrent()) return;
        if (sku) {
          this.add({ sku });
          tell({ itemSpecList: getGoodsParams(goods, sku) });
        } else {
          toastFailure(error, '获取宝贝sku失败');
          tell({ isFailed: true });
        }
      }),
    ]);
    if (isCurrent()) this.options.onComplete?.();
  }

  private current(): LoadedGoods | undefined {
    return Store.get(goodsDetailKey(this.options.storeKey));
  }

  /** Under both its keys. */
  private keep(goods: LoadedGoods): void {
    Store.update(goodsDetailKey(this.options.storeKey), goods);
    Store.update(goodsDetailKey(goods.gid), goods);
  }

  private add(update: Partial<LoadedGoods>): void {
    const goods = this.current();
    if (goods) this.keep({ ...goods, ...update });
  }

  async loadDesc(id: number | string): Promise<void> {
    const isCurrent = this.begin('description');
    const { show } = this.options;
    show({ loading: true, loadDescDataFailed: false });
    try {
      const { data } = await ApiClient.item.getItemDescFull({ id: Number(id) });
      if (isCurrent()) show({ loading: false, itemDescFull: data ?? '' });
    } catch (error) {
      console.log('获取图文详情失败', error);
      if (isCurrent()) show({ loading: false, loadDescDataFailed: true });
    }
  }
}
