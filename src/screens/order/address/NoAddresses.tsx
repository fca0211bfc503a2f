import { Text, View } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import { Placeholder } from '../../../components/page/Placeholder';
import * as Theme from '../../../components/theme/Theme';
import type { GoodsView } from '../../../parts/goods/list/GoodsPages';
import { NewGoods } from '../../../parts/goods/list/NewGoods';
import { PagedGoods } from '../../../parts/goods/list/PagedGoods';

const Hint = () => (
  <View style={styles.hint}>
    <ZIcon type={GLYPHS.address} size={18} color={Theme.color_theme} />
    <Text style={styles.text}>暂无收货地址，您可以新增地址方便收货。</Text>
  </View>
);

/** An empty address book, with new goods of the site below the hint. */
export class NoAddresses extends SafeStateComp<{ zdid: number }, { view: GoodsView }> {
  private goods = new NewGoods(this.props.zdid, (view) => this.setStateSafely({ view }));
  override state = { view: this.goods.view };

  override componentDidMount(): void {
    void this.goods.refresh();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.goods.stop();
  }

  override render() {
    return (
      <PagedGoods
        pages={this.goods}
        view={this.state.view}
        onRefresh={() => this.goods.refresh()}
        header={<Hint />}
        whenEmpty={<Placeholder type="item" title="暂无新品" />}
      />
    );
  }
}

const styles = Theme.createStyle({
  hint: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: Theme.color_background,
  },
  text: { ...Theme.commonStyles.info_text, flex: 1, marginLeft: 8 },
});
