import { Component, type ReactElement } from 'react';
import type { LegacyOrder, LegacyOrderNav } from '../../../../framework/api/records/legacyOrder';
import { PagedEntries } from '../../../../parts/list/PagedEntries';
import { MoreButton } from '../../mine/MoreButton';
import type { OpenLists } from '../../mine/OpenLists';
import { WaitingOrders } from '../../mine/WaitingOrders';
import { LegacyFoot, LegacyGoods, LegacyHead } from './LegacyCard';
import { LegacyPages, type LegacyListChoice } from './LegacyPages';
import { legacyRows, type LegacyRow } from './legacyRows';

interface Props {
  /** What it is opened with stays. */
  choice: LegacyListChoice;
  lists: OpenLists;
  navs: readonly LegacyOrderNav[];
  /** Another tab than the one that is shown waits with its news until people come to it. */
  isHidden?: boolean;
}

interface State {
  entriesOf: (orders: readonly LegacyOrder[]) => LegacyRow[];
}

/** The older orders of a tab, or those that a search has found. */
export class LegacyOrderList extends Component<Props, State> {
  private orders = new LegacyPages(this.props.choice);
  private leave?: () => void;
  private open = new Set<string>();
  private news?: readonly string[];

  override state: State = { entriesOf: this.createRows() };

  override componentDidMount(): void {
    this.leave = this.props.lists.join({
      refresh: () => this.orders.refresh(),
      reread: (ids) => this.orders.reread(ids),
      lookAgain: this.lookAgain,
    });
  }

  override componentDidUpdate(): void {
    if (this.news && !this.props.isHidden) void this.lookAgain([]);
  }

  override componentWillUnmount(): void {
    this.leave?.();
  }

  private lookAgain = async (ids: readonly string[]): Promise<void> => {
    const news = [...(this.news ?? []), ...ids];
    this.news = this.props.isHidden ? news : undefined;
    if (!this.news) await this.orders.lookAgain(news);
  };

  /** Another function says that the same orders show other rows. */
  private createRows(): State['entriesOf'] {
    return (orders) => legacyRows(orders, (id) => this.open.has(id));
  }

  private toggle(order: LegacyOrder): void {
    const id = this.orders.keyOf(order);
    if (!this.open.delete(id)) this.open.add(id);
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
        waiting={<WaitingOrders hasPackages={false} />}
        whenEmpty={{ type: 'order', title: '暂无相关订单', buttonOnPress: () => void this.orders.refresh() }}
      />
    );
  }
}
