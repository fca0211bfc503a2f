import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { goodsDetailKey } from '@/utils/item/LoadedGoods';
import { pageHistory } from '@/utils/item/pageHistory';
import { ItemDetailContent } from './ItemDetailContent';

/** The route key of the goods page that was visible last. */
let topRouteKey = '';

/** "宝贝详情". Several may be open on top of each other, each with its own goods. */
@Store.connect(STATEKEYS.ITEMS_TOP_STATUS_BAR)
export default class ItemDetailScreen extends SafeStateScreen<ScreenProps<'ROUTES_ITEM_DETAIL'>> {
  private readonly routeKey = this.props.route?.key ?? '';

  override componentDidMount(): void {
    this.markAsTop();
    this.addCleanup(this.props.navigation?.addListener('focus', this.onFocus));
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    pageHistory.removeRoute(this.routeKey);
    Store.update(goodsDetailKey(this.routeKey), undefined);
  }

  private markAsTop(): void {
    pageHistory.setRoute(this.routeKey);
    topRouteKey = this.routeKey;
  }

  /** Draws the updates that arrived while another goods page covered this one. */
  private onFocus = (): void => {
    if (topRouteKey === this.routeKey) return;
    this.markAsTop();
    this.forceUpdate();
  };

  override render() {
    const { id = '', ...params } = this.navigationParams;
    return (
      <Screen barStyle={Store.get(STATEKEYS.ITEMS_TOP_STATUS_BAR) ?? 'light-content'}>
        <ItemDetailContent {...params} storeKey={this.routeKey} itemId={id} />
      </Screen>
    );
  }
}
