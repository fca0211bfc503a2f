import { SafeStateComp } from '@/components/base/SafeStateComp';
import { createPressGuard } from '@/components/form/pressGuard';
import type { TwinAction } from '@/components/form/TwinButtons';
import { Toast } from '@/components/overlay/Toast';
import { TopView } from '@/components/overlay/TopView';
import type { ItemSku } from '@/framework/api/records/goods';
import type { OutOfStockState } from '@/framework/api/records/goodsSearch';
import type { SiteOrderNotice } from '@/framework/api/records/order';
import { Navigator } from '@/framework/navigation/Navigator';
import { addToCart } from '@/utils/cart/addToCart';
import { toastFailure } from '@/utils/common/toastFailure';
import { isPriceHidden } from '@/utils/item/isPriceHidden';
import { fetchDropship, isDropshipKnown, isDropshipReady, type Dropship } from '@/utils/item/dropship';
import { checkIsPreSale } from '@/utils/item/tags';
import { priceRange } from '@/utils/money/priceRange';
import { initConfirmOrderData } from '@/utils/order/initConfirmOrderData';
import { goNextWithAuthed } from '@/utils/user/goNextWithAuthed';
import { ensureLogin } from '@/utils/user/ensureLogin';
import { openGoods } from '@/parts/goods/openGoods';
import type { SkuGoods } from '../SkuGoods';
import {
  changeCount,
  chosenLines,
  getGoodCountByColor,
  getTotalData,
  processSku,
  type ChosenSku,
  type ChosenSkus,
} from './chosenSkus';
import { ColourTabs } from './ColourTabs';
import { getBatchSizeData } from './getBatchSizeData';
import { GoodsHeader } from './GoodsHeader';
import type { SkuSheetExtras } from './loadSkuSheet';
import { SheetFooter } from './SheetFooter';
import { sheetRights, type SheetRights } from './sheetRights';
import { SizeRows } from './SizeRows';
import { toCartGoods, toConfirmGoods } from './toOrderLines';

interface Props {
  type?: 'live';
  itemInfo: SkuGoods;
  sku: ItemSku;
  extras: SkuSheetExtras;
  onClose: () => void;
}

interface State {
  processSku: ChosenSkus;
  /** The first colour by default. */
  selectColor?: string;
  /** The first size by default. */
  selectSize?: string;
  outofStock: OutOfStockState[];
  daifaSiteConfig?: SiteOrderNotice;
  /** Loaded by the sheet when absent. */
  dropship?: Dropship;
  arePricesHidden: boolean;
}

/** For choosing counts of several colours and sizes, to add them to the cart or order them. */
export class SaleAttrSheetMulti extends SafeStateComp<Props, State> {
  override state: State = {
    processSku: processSku(this.props.itemInfo, this.props.sku),
    outofStock: [],
    arePricesHidden: isPriceHidden(this.props.itemInfo),
  };

  /** A second tap must not add the same pieces again. */
  private readonly guard = createPressGuard();

  override componentDidMount(): void {
    const { outofStock, daifaSiteConfig } = this.props.extras;
    void outofStock.then((items) => this.setStateSafely({ outofStock: items }));
    void daifaSiteConfig.then((config) => this.setStateSafely({ daifaSiteConfig: config }));
    if (!isDropshipKnown(this.goods)) void this.loadDropship();
  }

  private get goods(): SkuGoods {
    return { ...this.props.itemInfo, ...this.state.dropship };
  }

  private loadDropship = async (): Promise<void> => {
    const { sid } = this.props.itemInfo;
    if (sid) await this.setStateSafelySync({ dropship: await fetchDropship(sid) });
  };

  /** Throws if the stall has no dropship team, or if that can't be loaded. A site's own rule takes precedence. */
  private async checkDropship(): Promise<void> {
    if (this.state.daifaSiteConfig || isDropshipKnown(this.goods)) return;
    await this.loadDropship();
    if (!isDropshipKnown(this.goods)) throw new Error('暂时查不到档口是否支持代发，请稍后再试');
    if (!isDropshipReady(this.goods)) throw new Error('该档口暂无代发服务');
  }

  private selectColor = (selectColor: string): void => this.setStateSafely({ selectColor, selectSize: undefined });

  private changeGoodsNum = (line: ChosenSku, count: number): void =>
    this.setState((state) => ({ processSku: changeCount(state.processSku, line, count), selectSize: line.size }));

  /** Runs an action that needs a login and some chosen pieces. After a failure the sheet stays as it is. */
  private order(words: string, action: (lines: ChosenSku[]) => Promise<void>): void {
    this.guard(async () => {
      const lines = chosenLines(this.state.processSku);
      if (lines.length === 0) return Toast.info('请选择颜色和数量');
      try {
        await goNextWithAuthed();
        this.setStateSafely({ arePricesHidden: false });
        await this.checkDropship();
        await action(lines);
      } catch (error) {
        toastFailure(error, words);
      }
    });
  }

  private addCart = (): void =>
    this.order('加入进货车失败', async (lines) => {
      Toast.loading('加载中');
      const { itemInfo } = this.props;
      const done = await addToCart(Number(itemInfo.zdid), toCartGoods(itemInfo, lines));
      this.props.onClose();
      Toast.success(done);
    });

  /** The order may be refused with the advice to use the cart: so the sheet stays open with its choices until then. */
  private buy = (): void =>
    this.order('发生错误', async (lines) => {
      await initConfirmOrderData(toConfirmGoods(this.props.itemInfo, lines));
      const isOrdering = Navigator.getNavigationState().routes?.at(-1)?.name === 'ROUTES_ORDER_CONFIRM';
      if (isOrdering) this.props.onClose();
    });

  private toItemDetail = (): void => {
    const { itemInfo, onClose } = this.props;
    const { gid } = itemInfo;
    if (!gid) return;
    onClose();
    openGoods({ ...itemInfo, gid });
    TopView.HoverLiveRoom();
  };

  private showPrices = async (): Promise<void> => {
    if (await ensureLogin()) this.setStateSafely({ arePricesHidden: false });
  };

  private getActions({ buyBtnValid, addCartValid }: SheetRights): [TwinAction, TwinAction] {
    const { type, itemInfo } = this.props;
    const addCart = { name: '加入进货车', onPress: this.addCart, disabled: !addCartValid };
    if (type === 'live') return [addCart, { name: '查看详情', onPress: this.toItemDetail, isFaded: !buyBtnValid }];
    const isPreSale = checkIsPreSale(itemInfo);
    const name = isPreSale ? '预售不可下单' : '立即购买';
    return [{ name, onPress: this.buy, disabled: !buyBtnValid || isPreSale }, addCart];
  }

  override render() {
    const { itemInfo } = this.props;
    const { processSku: skus, outofStock, daifaSiteConfig, arePricesHidden } = this.state;
    const colours = [...skus.keys()];
    const color = this.state.selectColor ?? colours[0] ?? '';
    const lines = skus.get(color) ?? [];
    const rights = sheetRights(this.goods, daifaSiteConfig);
    const { count, yuan } = getTotalData(skus);
    return (
      <>
        <GoodsHeader
          colour={color}
          picture={lines[0]?.img_url || itemInfo.item_pic_url}
          price={priceRange(lines.map(({ price2 }) => price2))}
          tiers={getBatchSizeData(lines, this.state.selectSize ?? lines[0]?.size)}
          onShowPrices={arePricesHidden ? this.showPrices : undefined}
        />
        <ColourTabs
          colours={colours.map((name) => ({ color: name, count: getGoodCountByColor(skus, name) }))}
          current={color}
          onSelect={this.selectColor}
        />
        <SizeRows
          key={color}
          {...{ lines, outofStock, arePricesHidden }}
          mostRows={Math.max(...[...skus.values()].map((ofColour) => ofColour.length))}
          onChange={this.changeGoodsNum}
        />
        <SheetFooter
          count={count}
          yuan={arePricesHidden ? undefined : yuan}
          notice={rights.notice}
          actions={this.getActions(rights)}
        />
      </>
    );
  }
}
