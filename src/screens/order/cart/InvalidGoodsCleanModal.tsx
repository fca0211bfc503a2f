import { Text, View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { PressArea } from '@/components/form/PressArea';
import { openSheet } from '@/components/overlay/openSheet';
import { Toast } from '@/components/overlay/Toast';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { Resource } from '@/parts/loading/Resource';
import { getInvalidGoods, type InvalidGoods } from './data/getInvalidGoods';
import type { CartLines } from './lines/CartLines';
import { InvalidGoodsGrid, type TickedGoods } from './parts/InvalidGoodsGrid';

interface Props {
  deleteDaifaList: CartLines['deleteDaifaList'];
  close: () => void;
}

/** The goods that can't be ordered, as pictures to tick and delete with all their lines. */
export class InvalidGoodsCleanModal extends SafeStateComp<Props, { ticked: ReadonlySet<number> }> {
  override state = { ticked: new Set<number>() };

  private invalidGoods = new Resource(getInvalidGoods);

  override componentDidMount(): void {
    this.connect(this.invalidGoods);
  }

  private get goods(): TickedGoods[] {
    const { value = [] } = this.invalidGoods.view;
    return value.map((goods) => ({ ...goods, selected: this.state.ticked.has(goods.goodsID) }));
  }

  private get isSelectAll(): boolean {
    return this.goods.length > 0 && this.goods.every(({ selected }) => selected);
  }

  private toggleSelect = (gid: number): void => {
    const ticked = new Set(this.state.ticked);
    if (!ticked.delete(gid)) ticked.add(gid);
    this.setStateSafely({ ticked });
  };

  private selectAll = (): void =>
    this.setStateSafely({ ticked: new Set(this.isSelectAll ? [] : this.goods.map(({ goodsID }) => goodsID)) });

  private delete = async (): Promise<void> => {
    const ids = this.goods.flatMap((goods) => (goods.selected ? goods.ids : []));
    if (ids.length === 0) return Toast.info('您还没有选择宝贝哦');
    if (!(await this.props.deleteDaifaList(ids, true))) return;
    const isDeleted = ({ ids: own }: InvalidGoods): boolean => own.every((id) => ids.includes(id));
    this.invalidGoods.setValue((this.invalidGoods.view.value ?? []).filter((goods) => !isDeleted(goods)));
  };

  private renderGoods() {
    const { goods } = this;
    return (
      <>
        <Text style={styles.title}>清理失效商品</Text>
        <Text style={styles.count}>{`有${goods.length}件商品已失效!`}</Text>
        <InvalidGoodsGrid
          goods={goods}
          isSelectAll={this.isSelectAll}
          width={WIDTH}
          onToggle={this.toggleSelect}
          onToggleAll={this.selectAll}
        />
      </>
    );
  }

  private renderContent() {
    const { value, failure } = this.invalidGoods.view;
    if (value) return this.renderGoods();
    if (failure) return <Placeholder errorCode={failure.code} buttonOnPress={this.invalidGoods.reload} />;
    return <LoadingScreen loadingInfo="加载中···" style={styles.waiting} />;
  }

  override render() {
    return (
      <View style={styles.dialog}>
        <View style={styles.content}>{this.renderContent()}</View>
        <View style={styles.buttons}>
          <PressArea onPress={this.props.close} style={[styles.button, styles.cancel]}>
            <Text style={Theme.commonStyles.font_button_text}>取消</Text>
          </PressArea>
          <PressArea onPress={this.delete} style={styles.button}>
            <Text style={Theme.commonStyles.font_default_highlight}>删除</Text>
          </PressArea>
        </View>
      </View>
    );
  }
}

export const showClearModal = ({ deleteDaifaList }: CartLines): void =>
  void openSheet({ modalKey: 'cart_clean_modal', animationType: 'fade', label: '清理失效商品' }, (close) => (
    <InvalidGoodsCleanModal deleteDaifaList={deleteDaifaList} close={close} />
  ));

const WIDTH = Math.min(324, Theme.SCREEN_WIDTH - 16);

const styles = Theme.createStyle({
  dialog: {
    width: WIDTH,
    height: Theme.SCREEN_HEIGHT - 128,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  content: { flex: 1 },
  waiting: { width: '100%' },
  title: { ...Theme.commonStyles.font_title_lg, marginTop: 20, textAlign: 'center' },
  count: { ...Theme.commonStyles.info_text, marginTop: 4, textAlign: 'center' },
  buttons: { flexDirection: 'row', height: 48, borderTopWidth: 0.5, borderTopColor: Theme.color_line },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  cancel: { borderRightWidth: 0.5, borderRightColor: Theme.color_line },
});
