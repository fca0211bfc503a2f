import { Component, type ReactElement } from 'react';
import type { LegacyOrder, LegacyOrderNav } from '@/framework/api/records/legacyOrder';
import { PageVisible } from '@/components/tabs/PageVisible';
import { PagedEntries } from '@/parts/list/PagedEntries';
import { MoreButton } from '@/screens/order/mine/MoreButton';
import type { OrderLists } from '@/screens/order/mine/OrderLists';
import { WaitingOrders } from '@/screens/order/mine/WaitingOrders';
import { LegacyFoot, LegacyGoods, LegacyHead } from './LegacyCard';
import { LegacyPages, type LegacyListChoice } from './LegacyPages';
import { legacyRows, type LegacyRow } from './legacyRows';

interface Props {
  /** Never changes while the list is mounted. */
  choice: LegacyListChoice;
  lists: OrderLists;
  navs: readonly LegacyOrderNav[];
}

interface State {
  entriesOf: (orders: readonly LegacyOrder[]) => LegacyRow[];
}

/** The older orders of a tab or a search. */
export class LegacyOrderList extends Component<Props, State> {
  /** A hidden tab reloads changed orders only once people open it. */
  static override contextType = PageVisible;

  private orders = new LegacyPages(this.props.choice);
  private removeFromLists?: () => void;
  private expandedIds = new Set<string>();
  private pendingIds?: readonly string[];

  override state: State = { entriesOf: this.createRows() };

  override componentDidMount(): void {
    this.removeFromLists = this.props.lists.add({
      refresh: () => this.orders.refresh(),
      reloadOrders: (ids) => this.orders.reloadOrders(ids),
      reloadQuietly: this.reloadQuietly,
    });
  }

  override componentDidUpdate(): void {
    if (this.pendingIds && this.context) void this.reloadQuietly([]);
  }

  override componentWillUnmount(): void {
    this.removeFromLists?.();
  }

  private reloadQuietly = async (ids: readonly string[]): Promise<void> => {
    const pendingIds = [...(this.pendingIds ?? []), ...ids];
    this.pendingIds = this.context ? undefined : pendingIds;
    if (!this.pendingIds) await this.orders.reloadQuietly(pendingIds);
  };

  /** A new function each time, so that the list computes its rows again. */
  private createRows(): State['entriesOf'] {
    return (orders) => legacyRows(orders, (id) => this.expandedIds.has(id));
  }

  private toggle(order: LegacyOrder): void {
    const id = this.orders.keyOf(order);
    if (!this.expandedIds.delete(id)) this.expandedIds.add(id);
    this.setState({ entriesOf: this.createRows() });
  }

  private renderRow = ({ item }: { item: LegacyRow }): ReactElement => {
    const { order } = item;
    switch (item.kind) {
      case 'head': {
        const nav = this.props.navs.find(({ value }) => value === order.common_params.status);
        return <LegacyHead order={order} state={nav?.name ?? ''} />;
      }
      case 'goods':
        return <LegacyGoods order={order} line={item.line} />;
      case 'more': {
        const text = item.isOpen ? '收起' : `共${order.list.length}款 查看更多`;
        return <MoreButton text={text} isOpen={item.isOpen} onPress={() => this.toggle(order)} />;
      }
      case 'foot':
        return <LegacyFoot order={order} />;
    }
  };

  override render() {
    return (
      <PagedEntries
        pages={this.orders}
        entriesOf={this.state.entriesOf}
        extraData={this.props.navs}
        renderItem={this.renderRow}
        marksBroken
        waiting={<WaitingOrders hasPackages={false} />}
        whenEmpty={{ type: 'order', title: '暂无相关订单', buttonOnPress: () => void this.orders.refresh() }}
      />
    );
  }
}
