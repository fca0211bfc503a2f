import type { ReactElement } from 'react';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { LoadingScreen } from '../../../components/page/LoadingScreen';
import { Placeholder } from '../../../components/page/Placeholder';
import type { OrderRecord } from '../../../framework/api/records/order';
import type { Site } from '../../../framework/api/records/site';
import { LongList } from '../../../parts/list/LongList';
import { pagedState } from '../../../parts/list/pagedState';
import type { PagesView } from '../../../parts/list/Pages';
import { toastFailure } from '../../../utils/common/toastFailure';
import type { OpenLists } from './OpenLists';
import { OrderFoot } from './OrderFoot';
import { OrderHead } from './OrderHead';
import { OrderPages, type OrderChoice } from './OrderPages';
import { orderRows, type OrderRow } from './orderRows';
import { MoreGoods, OrderGoodItem, PackageHead } from './PackageRows';

interface Props {
  choice: OrderChoice;
  lists: OpenLists;
  sites: readonly Site[];
  spaceAboveHeader?: number;
}

interface State {
  view: PagesView<OrderRecord>;
}

/** The orders of a tab, or those that a search has found. */
export class OrderList extends SafeStateComp<Props, State> {
  private orders = new OrderPages({ choice: this.props.choice, onChange: (view) => this.setStateSafely({ view }) });
  private leave?: () => void;

  override state: State = { view: this.orders.view };

  override componentDidMount(): void {
    this.leave = this.props.lists.join(this.orders);
    void this.orders.refresh();
  }

  override componentDidUpdate({ choice }: Props): void {
    if (choice !== this.props.choice) void this.tell(this.orders.choose(this.props.choice));
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.leave?.();
    this.orders.stop();
  }

  private async tell(loading: ReturnType<OrderPages['refresh']>): Promise<void> {
    const failure = await loading;
    if (failure && this.orders.view.rows.length > 0) toastFailure(failure, '获取订单列表失败');
  }

  private refresh = (): Promise<void> => this.tell(this.orders.refresh());

  private renderRow = ({ item }: { item: OrderRow }): ReactElement => {
    switch (item.kind) {
      case 'head': {
        const { order } = item;
        const site = this.props.sites.find(({ zdid }) => String(zdid) === String(order.siteID));
        const code = `${site?.zd_prefix.toUpperCase() ?? ''}${order.code}`;
        return <OrderHead order={order} siteName={site?.zd_name ?? ''} code={code} />;
      }
      case 'package':
        return <PackageHead row={item} />;
      case 'goods':
        return <OrderGoodItem row={item} />;
      case 'more':
        return <MoreGoods row={item} />;
      case 'foot':
        return <OrderFoot order={item.order} />;
    }
  };

  override render() {
    const { view } = this.state;
    return (
      <LongList
        {...pagedState({
          pages: this.orders,
          view,
          onRefresh: this.refresh,
          waiting: <LoadingScreen />,
          whenEmpty: <Placeholder type="order" title="暂无相关订单" buttonOnPress={() => void this.refresh()} />,
        })}
        spaceAboveHeader={this.props.spaceAboveHeader}
        data={orderRows(view.rows)}
        extraData={this.props.sites}
        renderItem={this.renderRow}
        keyExtractor={({ key }) => key}
        getItemType={({ kind }) => kind}
      />
    );
  }
}
