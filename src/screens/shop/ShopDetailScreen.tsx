import { createRef } from 'react';
import type { View } from 'react-native';
import type { Look } from '../../components/base/hearChanges';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { TopView } from '../../components/overlay/TopView';
import { Placeholder } from '../../components/page/Placeholder';
import { typeOfError } from '../../components/page/placeholderKinds';
import { Screen } from '../../components/page/Screen';
import type { RequestError } from '../../framework/api/RequestError';
import { toRequestError } from '../../framework/api/toRequestError';
import { EShopContentTab } from '../../framework/config/enums/goods';
import { Navigator } from '../../framework/navigation/Navigator';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';
import { measureOnScreen, type Place } from '../../components/base/measureOnScreen';
import { tipKeys } from '../../parts/guidance/tipKeys';
import { showShopContactCard } from '../../parts/shop/contact/showShopContactCard';
import { knownStall, rememberStall } from '../../parts/shop/openShop';
import { shareShop } from '../../parts/share/shareShop';
import { toastFailure } from '../../utils/common/toastFailure';
import type { ShopViewDetail } from '../../utils/shop/getShopViewDetail';
import { pageHistory } from '../../utils/shop/pageHistory';
import { bottomTabsOf } from './home/contentTabs';
import { fetchFactoryId, fetchStall } from './home/fetchStall';
import { fetchStallCategories, type StallCategory } from './home/fetchStallCategories';
import type { ShareProps } from './home/HeaderButtons';
import { earnsPoints, PointsBadge } from './home/PointsBadge';
import { ShopBottomTabs } from './home/ShopBottomTabs';
import { ShopDetailContent } from './home/ShopDetailContent';
import { ShopNormalHeader } from './home/ShopNormalHeader';
import { isKindKnown, kindOf, type Stall } from './home/stallKind';
import { WaitingStall } from './home/WaitingStall';

interface State {
  /** Until all of it has come, what the opener knew. */
  stall?: Stall;
  detail?: ShopViewDetail;
  failure?: RequestError;
  /** Absent until it is known; 0 for a stall without one. */
  factoryId?: number;
  /** Absent until they are known. */
  categories?: readonly StallCategory[];
  contentTab: EShopContentTab;
  /** Where the share button is, for an owner who can earn points by it. */
  pointsAt?: Place;
}

const { GOOD, CUSTOMER, STRENGTH_FACTORY } = EShopContentTab;

/** The page of a stall. Several may be open on top of each other; those that are covered wait with their redraws. */
export default class ShopDetailScreen extends SafeStateScreen<ScreenProps<'ROUTES_SHOP_DETAIL'>, State> {
  private readonly routeKey = this.props.route?.key ?? '';
  private readonly params = { ...this.navigationParams, id: this.navigationParams.id ?? '' };
  private shareButton = createRef<View>();

  override state: State = {
    stall: knownStall(this.params.id),
    contentTab: this.params.contentTab ?? GOOD,
  };

  override componentDidMount(): void {
    pageHistory.setRoute(this.routeKey);
    this.untilGone(
      this.props.navigation?.addListener('focus', () => {
        pageHistory.setRoute(this.routeKey);
        this.forceUpdate();
      }),
    );
    this.hearChanges('stalls', this.look, this.init());
    this.reloadAfter('an hour', this.reload);
  }

  override shouldComponentUpdate(): boolean {
    return pageHistory.isLast(this.routeKey);
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    if (!Store.get(tipKeys.shopShare)) TopView.remove(tipKeys.shopShare);
    pageHistory.removeRoute(this.routeKey);
  }

  private init = async (): Promise<void> => {
    this.setStateSafely({ failure: undefined });
    try {
      const detail = await fetchStall(this.params);
      rememberStall(this.params.id, detail);
      this.setStateSafely({ stall: detail, detail });
      await Promise.all([this.loadCategories(detail), this.loadFactory(detail)]);
    } catch (error) {
      this.setStateSafely({ failure: toRequestError(error) });
    }
  };

  private reload = async (): Promise<void> => {
    const detail = await fetchStall(this.params);
    this.setStateSafely({ stall: detail, detail, failure: undefined });
  };

  private look: Look<'stalls'> = async (told) => {
    if (!told.flat().includes(Number(this.params.id))) return;
    try {
      await this.reload();
    } catch (error) {
      toastFailure(error, '获取店铺信息失败');
    }
  };

  private async loadCategories(detail: ShopViewDetail): Promise<void> {
    try {
      this.setStateSafely({ categories: await fetchStallCategories(detail) });
    } catch (error) {
      toastFailure(error, '加载档口分类失败');
      this.setStateSafely({ categories: [] });
    }
  }

  private async loadFactory(detail: ShopViewDetail): Promise<void> {
    this.setStateSafely({ factoryId: (await fetchFactoryId(detail)) ?? 0 });
  }

  private contact = (): Promise<void> => showShopContactCard({ shopId: this.params.id });

  private toSearch = (): void => {
    const { id, channel } = this.params;
    Navigator.to('ROUTES_SHOP_GOODS_SEARCH', { id, channel });
  };

  private onContentTabPress = (tab: EShopContentTab): unknown => {
    const { factoryId } = this.state;
    if (tab === CUSTOMER) return this.contact();
    if (tab !== STRENGTH_FACTORY) return this.setStateSafely({ contentTab: tab });
    return factoryId ? Navigator.to('ROUTES_FACTORY_DETAIL', { id: factoryId }) : undefined;
  };

  /** Points at the share button, once it stands where it stays. */
  private onShareLayout = async (): Promise<void> => {
    const isSeen = Boolean(Store.get(tipKeys.shopShare));
    const tips = isSeen ? undefined : await import('../../parts/guidance/placedTips').catch(() => undefined);
    await Navigator.checkTransition();
    const { detail } = this.state;
    if (this.unmount || !this.shareButton.current || !detail) return;
    measureOnScreen(this.shareButton.current, (place) => {
      if (earnsPoints(detail.shop_id)) this.setStateSafely({ pointsAt: place });
      else tips?.checkShopShareNoti(place);
    });
  };

  override render() {
    const { stall, detail, failure, factoryId, categories, contentTab, pointsAt } = this.state;
    const share: ShareProps = {
      onShare: detail && (() => shareShop(detail)),
      shareButton: this.shareButton,
      onShareLayout: () => void this.onShareLayout(),
    };
    if (failure || !stall || !isKindKnown(stall)) {
      return (
        <Screen>
          <ShopNormalHeader {...share} stall={stall} hasFailed={Boolean(failure)} />
          {failure ? (
            <Placeholder
              type={typeOfError(failure.code) ?? 'shop'}
              title="加载商家详情失败"
              message={failure.msg}
              buttonOnPress={() => void this.init()}
            />
          ) : (
            <WaitingStall />
          )}
        </Screen>
      );
    }
    return (
      <Screen responsive targetStateKey={STATEKEYS.ITEMS_LIST_ACTIVE_ITEM}>
        <ShopDetailContent
          {...{ stall, categories, contentTab, share }}
          params={this.params}
          onContentTabPress={this.onContentTabPress}
          onContact={this.contact}
          onSearch={this.toSearch}
        />
        <ShopBottomTabs
          bottomTabItems={bottomTabsOf(kindOf(stall), {
            factoryId,
            strengthPicture: stall.strength_img_app,
            isAwaited: Boolean(stall.is_flagship) && factoryId === undefined,
          })}
          contentTab={contentTab}
          shopName={stall.shop_name}
          onPress={this.onContentTabPress}
        />
        {pointsAt && <PointsBadge place={pointsAt} />}
      </Screen>
    );
  }
}
