import { createRef } from 'react';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { Resource } from '@/parts/loading/Resource';
import { GoodsSearchContent } from '../goods/GoodsSearchContent';
import { withoutFilters, withKeyword } from '../goods/goodsChoice';
import type { Channel, ChannelTop } from './channels';

interface Props {
  channel: Channel;
  site: number;
  /** A new object for every search, so that the same keyword can be searched again after a failure. */
  search: { keyword: string };
}

/** The goods of a channel on one site. Mount a new one, with a `key`, for another site. */
export class ChannelResults extends SafeStateComp<Props> {
  private goods = new this.props.channel.Goods(
    withoutFilters({ ...this.props.search, site_id: this.props.site }, this.props.channel.sortTabs),
  );

  private content = createRef<GoodsSearchContent>();

  private waiting = this.props.channel.top?.waiting(this.props.site);
  /** Its height without content: the placeholder collapses. */
  private noAdverts: ChannelTop = { height: this.waiting?.height ?? 0 };
  private top = new Resource(async () => (await this.props.channel.top?.load(this.props.site)) ?? this.noAdverts, {
    reloadAfter: 'an hour',
  });

  override componentDidMount(): void {
    if (this.props.channel.top) this.connect(this.top);
  }

  override componentDidUpdate({ search }: Props): void {
    const { keyword } = this.props.search;
    if (search === this.props.search || keyword === this.goods.choice.keyword) return;
    void this.content.current?.choose(withKeyword(this.goods.choice, keyword, this.props.channel.sortTabs));
  }

  override render() {
    const { value, failure } = this.top.view;
    const top = value ?? (failure && this.waiting ? this.noAdverts : this.waiting);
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
