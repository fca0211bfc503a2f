import { Text, View } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { PressArea } from '../../../components/form/PressArea';
import { Modal } from '../../../components/overlay/Modal';
import { LoadingScreen } from '../../../components/page/LoadingScreen';
import { Placeholder } from '../../../components/page/Placeholder';
import * as Theme from '../../../components/theme/Theme';
import { toRequestError } from '../../../framework/api/toRequestError';
import { getInvalidGoods, type InvalidGoods } from './data/getInvalidGoods';
import type { CartLines } from './lines/CartLines';
import { InvalidGoodsGrid, type TickedGoods } from './parts/InvalidGoodsGrid';

const MODAL_KEY = 'cart_clean_modal';
const close = (): void => Modal.hide(MODAL_KEY);

interface Props {
  deleteDaifaList: CartLines['deleteDaifaList'];
}

interface State {
  errorCode?: number;
  loading: boolean;
  invalidGoods: TickedGoods[];
}

/** Every goods that can't be ordered as a picture, to be ticked and deleted with all its lines. */
export class InvalidGoodsCleanModal extends SafeStateComp<Props, State> {
  override state: State = { loading: true, invalidGoods: [] };

  override componentDidMount(): void {
    void this.init();
  }

  private init = async (): Promise<void> => {
    this.setStateSafely({ loading: true, errorCode: undefined });
    try {
      this.setStateSafely({ loading: false, invalidGoods: await getInvalidGoods() });
    } catch (error) {
      this.setStateSafely({ loading: false, errorCode: toRequestError(error).code });
    }
  };

  private get isSelectAll(): boolean {
    const { invalidGoods } = this.state;
    return invalidGoods.length > 0 && invalidGoods.every(({ selected }) => selected);
  }

  private tick(selected: (goods: TickedGoods) => boolean | undefined): void {
    const { invalidGoods } = this.state;
    this.setStateSafely({ invalidGoods: invalidGoods.map((goods) => ({ ...goods, selected: selected(goods) })) });
  }

  private toggleSelect = (goodsID: number): void =>
    this.tick((goods) => (goods.goodsID === goodsID ? !goods.selected : goods.selected));

  private selectAll = (): void => {
    const selected = !this.isSelectAll;
    this.tick(() => selected);
  };

  private delete = async (): Promise<void> => {
    const ids = this.state.invalidGoods.flatMap((goods) => (goods.selected ? goods.ids : []));
    if (ids.length === 0 || !(await this.props.deleteDaifaList(ids, true))) return;
    const isDeleted = ({ ids: own }: InvalidGoods): boolean => own.every((id) => ids.includes(id));
    this.setStateSafely({ invalidGoods: this.state.invalidGoods.filter((goods) => !isDeleted(goods)) });
  };

  private renderGoods() {
    const { invalidGoods } = this.state;
    return (
      <>
        <Text style={styles.title}>清理失效商品</Text>
        <Text style={styles.count}>{`有${invalidGoods.length}件商品已失效!`}</Text>
        <InvalidGoodsGrid
          goods={invalidGoods}
          isSelectAll={this.isSelectAll}
          width={WIDTH}
          onToggle={this.toggleSelect}
          onToggleAll={this.selectAll}
        />
      </>
    );
  }

  private renderContent() {
    const { errorCode, loading } = this.state;
    if (loading) return <LoadingScreen loadingInfo="加载中···" style={styles.waiting} />;
    if (errorCode !== undefined) return <Placeholder errorCode={errorCode} buttonOnPress={this.init} />;
    return this.renderGoods();
  }

  override render() {
    return (
      <View style={styles.dialog}>
        <View style={styles.content}>{this.renderContent()}</View>
        <View style={styles.buttons}>
          <PressArea onPress={close} style={[styles.button, styles.cancel]}>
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
  Modal.open(
    { modalKey: MODAL_KEY, animationType: 'fade', maskClosable: false, onRequestClose: close, label: '清理失效商品' },
    <InvalidGoodsCleanModal deleteDaifaList={deleteDaifaList} />,
  );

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
