import { createRef } from 'react';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { GoodsSearchContent } from '../goods/GoodsSearchContent';
import { cleared, searchedFor } from '../goods/goodsChoice';
import type { Channel, ChannelTop } from './channels';

interface Props {
  channel: Channel;
  site: number;
  /** A new record for each time that somebody searches: the last one may have failed. */
  search: { keyword: string };
}

interface State {
  top?: ChannelTop;
}

/** The goods of a channel on one site. Another site needs another one of these. */
export class ChannelResults extends SafeStateComp<Props, State> {
  private goods = new this.props.channel.Goods(cleared({ ...this.props.search, site_id: this.props.site }));

  private content = createRef<GoodsSearchContent>();

  override state: State = { top: this.props.channel.top?.waiting(this.props.site) };

  override componentDidMount(): void {
    void this.loadTop();
  }

  override componentDidUpdate({ search }: Props): void {
    const { keyword } = this.props.search;
    if (search === this.props.search || keyword === this.goods.choice.keyword) return;
    void this.content.current?.choose(searchedFor(this.goods.choice, keyword));
  }

  private async loadTop(): Promise<void> {
    const { channel, site } = this.props;
    const { top } = channel;
    if (!top) return;
    const found = await top.load(site).catch((error: unknown) => console.log('频道推广未读取', error));
    this.setStateSafely({ top: found ?? { height: top.waiting(site).height } });
  }

  override render() {
    const { top } = this.state;
    return (
      <GoodsSearchContent
        ref={this.content}
        goods={this.goods}
        sections={this.props.channel.sections}
        sortTabs={this.props.channel.sortTabs}
        cardOptions={this.props.channel.cardOptions}
        showSiteKeywords={false}
        top={top}
      />
    );
  }
}
