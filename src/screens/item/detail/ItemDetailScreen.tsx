import { createRef } from 'react';
import { SafeStateScreen, type ScreenProps } from '../../../components/base/SafeStateScreen';
import { Screen } from '../../../components/page/Screen';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { goodsDetailKey } from '../../../utils/item/LoadedGoods';
import { pageHistory } from '../../../utils/item/pageHistory';
import { ItemDetailContent } from './ItemDetailContent';

/** "宝贝详情". Several may be open on top of each other, each with its own goods. */
@Store.connect(STATEKEYS.ITEMS_TOP_STATUS_BAR)
export default class ItemDetailScreen extends SafeStateScreen<ScreenProps<'ROUTES_ITEM_DETAIL'>> {
  private readonly routeKey = this.props.route?.key ?? '';
  private readonly content = createRef<ItemDetailContent>();
  private stopListening?: () => void;

  override componentDidMount(): void {
    this.beOnTop();
    this.stopListening = this.props.navigation?.addListener('focus', this.comeBack);
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.stopListening?.();
    if (Store.get(STATEKEYS.LATEST_ITEM_DETAIL_REF) === this.content.current) {
      Store.update(STATEKEYS.LATEST_ITEM_DETAIL_REF, undefined);
    }
    pageHistory.removeRoute(this.routeKey);
    Store.update(goodsDetailKey(this.routeKey), undefined);
  }

  private beOnTop(): void {
    pageHistory.setRoute(this.routeKey);
    Store.update(STATEKEYS.LATEST_ITEM_DETAIL_REF, this.content.current);
  }

  /** What came while another goods page lay over this one is drawn now. */
  private comeBack = (): void => {
    if (Store.get(STATEKEYS.LATEST_ITEM_DETAIL_REF) === this.content.current) return;
    this.beOnTop();
    this.forceUpdate();
  };

  override render() {
    const {
      id = '',
      itemImg,
      itemTitle,
      itemPrice,
      itemNo,
      sid,
      zdid,
      channel,
      spm,
      onRefresh,
    } = this.navigationParams;
    return (
      <Screen barStyle={Store.get(STATEKEYS.ITEMS_TOP_STATUS_BAR) ?? 'light-content'}>
        <ItemDetailContent
          ref={this.content}
          storeKey={this.routeKey}
          itemId={id}
          {...{ itemImg, itemTitle, itemPrice, itemNo, sid, zdid, channel, spm, onRefresh }}
        />
      </Screen>
    );
  }
}
