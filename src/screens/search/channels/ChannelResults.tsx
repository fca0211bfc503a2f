import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { GoodsSearchContent } from '../goods/GoodsSearchContent';
import { cleared, searchedFor } from '../goods/goodsChoice';
import type { Channel, ChannelTop } from './channels';

interface Props {
  channel: Channel;
  site: number;
  keyword: string;
}

interface State {
  top?: ChannelTop;
}

/** The goods of a channel on one site. Another site needs another one of these. */
export class ChannelResults extends SafeStateComp<Props, State> {
  private goods = new this.props.channel.Goods(cleared({ keyword: this.props.keyword, site_id: this.props.site }));

  override state: State = { top: this.props.channel.top?.waiting(this.props.site) };

  override componentDidMount(): void {
    void this.loadTop();
  }

  override componentDidUpdate({ keyword }: Props): void {
    if (keyword !== this.props.keyword) {
      void this.goods.choose(searchedFor(this.goods.choice, this.props.keyword));
    }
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
