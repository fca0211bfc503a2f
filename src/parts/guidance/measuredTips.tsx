import type { ImageSourcePropType } from 'react-native';
import type { StateKey } from '../../framework/store/stateKey';
import { Store } from '../../framework/store/Store';
import { TopView } from '../../components/overlay/TopView';
import billSwitch from '../../components/vosk-img/bill_switch.png';
import factory from '../../components/vosk-img/factory.png';
import maskRect from '../../components/vosk-img/mask_rect.png';
import newsEntry from '../../components/vosk-img/news_entry.png';
import orderSwitch from '../../components/vosk-img/order_switch.png';
import spot from '../../components/vosk-img/spot.png';
import topicEntry from '../../components/vosk-img/topic_entry.png';
import vipShop from '../../components/vosk-img/vip_shop.png';
import { CommonTip, type TipLook } from './CommonTip';
import { delayPromise } from '../../utils/common/delayPromise';
import { goWithPage } from './goWithPage';
import { measureOnScreen, type ScreenRect, type Target } from '../../components/base/measureOnScreen';
import { tipKeys } from './tipKeys';

/** How often a shown tip looks where its target is now. */
const FOLLOW = 100;
/** How long a check waits for a target to be laid out. */
const GIVE_UP = 3000;

/** A target that was scrolled away would take the tip's button with it. */
const isInSight = ({ top, width }: ScreenRect): boolean => width > 0 && top >= 0;

/** A tip that finds its target by measuring: the screen registers the view, the start asks for the tip. */
const measuredTip = (key: StateKey<boolean>, look: TipLook) => {
  let target: Target | null = null;
  let settle: ((isShown: boolean) => void) | undefined;
  let last: ScreenRect | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopWatch: (() => void) | undefined;

  const isOnScreen = (): boolean => TopView.elements.some(({ name }) => name === key);

  const finish = (isShown: boolean): void => {
    const waiting = settle;
    settle = undefined;
    last = undefined;
    clearTimeout(timer);
    stopWatch?.();
    stopWatch = undefined;
    waiting?.(isShown);
  };

  const close = (): void => {
    tipKeys.tipOff(key);
    TopView.remove(key);
    finish(true);
  };

  const follow = (): void => {
    if (!settle || !target) return;
    measureOnScreen(target, (place) => {
      if (!settle) return;
      const hasMoved = isInSight(place) && JSON.stringify(place) !== JSON.stringify(last);
      if (hasMoved) {
        stopWatch ??= goWithPage(key, () => finish(false));
        last = place;
        TopView.set({
          name: key,
          element: <CommonTip key={key} {...look} name={key} layout={place} onClose={close} />,
        });
      }
      clearTimeout(timer);
      timer = setTimeout(follow, FOLLOW);
    });
  };

  return {
    hasTarget: (): boolean => target !== null,
    /** Registers the view to point at; null when it goes. */
    onLayout: (view: Target | null): void => {
      target = view;
      follow();
    },
    /** True when the tip was shown and closed, false when there was nothing to show. */
    check: (patience = GIVE_UP): Promise<boolean> => {
      if (settle || Store.get(key)) return Promise.resolve(false);
      return new Promise((resolve) => {
        settle = resolve;
        follow();
        setTimeout(() => {
          if (settle === resolve && !isOnScreen()) finish(false);
        }, patience);
      });
    },
  };
};

const entry = (text: string, textImage: ImageSourcePropType): TipLook => ({ text, textImage });

const switchLook = (text: string, textImage: ImageSourcePropType, textWidth: number): TipLook => ({
  ...entry(text, textImage),
  textWidth,
  textHeight: 48,
  focusImage: maskRect,
  focusWidth: 62,
  focusHeight: 36,
  focusTopOffset: -10,
  focusLeftOffset: -8,
});

const news = measuredTip(tipKeys.newsEntry, entry('分销圈入口', newsEntry));
const vip = measuredTip(tipKeys.vipShopEntry, entry('实力商家入口', vipShop));
const factories = measuredTip(tipKeys.factoryEntry, entry('找工厂入口', factory));
const spotGoods = measuredTip(tipKeys.spotEntry, entry('现货专区入口', spot));
const topic = measuredTip(tipKeys.topicEntry, entry('专题推荐入口', topicEntry));
const bills = measuredTip(tipKeys.billSwitch, switchLook('在这里切换新旧账单', billSwitch, 214));
const orders = measuredTip(tipKeys.orderSwitch, switchLook('在这里切换新旧订单', orderSwitch, 208));

let tellEntries = (): void => undefined;
const entries = new Promise<void>((resolve) => {
  tellEntries = resolve;
});

/** The Home tab has laid out its channels: those that have told nothing by now aren't on this site. */
export const onEntriesLayout = (): void => tellEntries();

/** The tips for channels that this site has, once they are on the screen. None when that takes too long. */
export const entryTips = async (): Promise<((patience?: number) => Promise<boolean>)[]> => {
  await Promise.race([entries, delayPromise(GIVE_UP)]);
  return [vip, factories, topic, spotGoods].filter(({ hasTarget }) => hasTarget()).map(({ check }) => check);
};

export const [checkNewsEntryNoti, onNewsEntryLayout] = [news.check, news.onLayout];
export const [checkVipShopEntryNoti, onVipShopEntryLayout] = [vip.check, vip.onLayout];
export const [checkFactoryEntryNoti, onFactoryEntryLayout] = [factories.check, factories.onLayout];
export const [checkSpotEntryNoti, onSpotEntryLayout] = [spotGoods.check, spotGoods.onLayout];
export const [checkTopicEntryNoti, onTopicEntryLayout] = [topic.check, topic.onLayout];
export const [checkBillSwitchNoti, onBillSwitchLayout] = [bills.check, bills.onLayout];
export const [checkOrderSwitchNoti, onOrderSwitchLayout] = [orders.check, orders.onLayout];
