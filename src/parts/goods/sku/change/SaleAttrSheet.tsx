import { ScrollView } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { FootButton } from '@/components/form/FootButton';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { getMinBatchSize } from '@/utils/item/batchSize';
import type { SkuChangeOptions, SkuOption } from '../showSaleAttrSheet';
import { ChoiceHeader } from './ChoiceHeader';
import { OptionGroup } from './OptionGroup';
import { getPrice, getSelectedSku, isBtnActive, matchingSkus, processSkus, type SkuChoice } from './skuChoice';

interface Props extends Omit<SkuChangeOptions, 'gid'> {
  skus: SkuOption[];
  onClose: () => void;
}

interface State extends SkuChoice {
  /** The wanted number, even while a line with a smaller stock is chosen. */
  count: number;
}

/** For choosing exactly one colour and size, and their count. */
export class SaleAttrSheet extends SafeStateComp<Props, State> {
  private readonly groups = processSkus(this.props.skus);

  override state: State = {
    selectedColor: this.offered(this.groups.colors, this.props.defaultColor),
    selectedSize: this.offered(this.groups.sizes, this.props.defaultSize),
    count: this.props.num || 1,
  };

  /** A colour that the goods no longer has must not stay chosen: it would disable all sizes. */
  private offered(options: string[], wanted = options[0]): string | undefined {
    return options.find((option) => option === wanted);
  }

  private changeGoodsNum = (count: number): void => this.setStateSafely({ count });

  private selectColor = (selectedColor: string): void => this.setStateSafely({ selectedColor });

  private selectSize = (selectedSize: string): void => this.setStateSafely({ selectedSize });

  /** Limited to the stock. Goods that are out of stock can still be ordered, as in the cart. */
  private get count(): number {
    const stock = getSelectedSku(this.props.skus, this.state)?.num;
    return stock ? Math.min(this.state.count, stock) : this.state.count;
  }

  private onConfirm = (): void => {
    const { skus, onConfirm, onClose } = this.props;
    const { selectedColor: color, selectedSize: size } = this.state;
    if (color === undefined || size === undefined) return Toast.info('颜色或尺码不能为空');
    const sku = getSelectedSku(skus, this.state);
    const num = this.count;
    onClose();
    if (sku) onConfirm({ num, color, size, sku });
    else Toast.info('修改商品属性失败，因为没有对应的款式');
  };

  private getHint(sku?: SkuOption): string | undefined {
    if (sku?.num === 0) return '缺货';
    const { minBatchSize, showMinBatchSizeTip } = getMinBatchSize(sku?.supplyChain, this.count);
    return showMinBatchSizeTip ? `最少${minBatchSize}件起批` : undefined;
  }

  private renderHeader() {
    const { skus, img } = this.props;
    const matching = matchingSkus(skus, this.state);
    const sku = getSelectedSku(skus, this.state);
    return (
      <ChoiceHeader
        picture={(matching[0] ?? skus[0])?.img_url || img}
        price={getPrice(matching, this.count)}
        count={this.count}
        stock={sku?.num ?? 0}
        hint={this.getHint(sku)}
        onChange={this.changeGoodsNum}
      />
    );
  }

  override render() {
    const { skus } = this.props;
    const { selectedColor, selectedSize } = this.state;
    return (
      <>
        {this.renderHeader()}
        <ScrollView style={styles.options}>
          <OptionGroup
            title="颜色"
            options={this.groups.colors}
            defaultChecked={selectedColor}
            isActive={(color) => isBtnActive(skus, { selectedColor: color }, this.state)}
            onSelect={this.selectColor}
          />
          <OptionGroup
            title="尺寸"
            options={this.groups.sizes}
            defaultChecked={selectedSize}
            isActive={(size) => isBtnActive(skus, { selectedSize: size }, this.state)}
            onSelect={this.selectSize}
          />
        </ScrollView>
        <FootButton text="确定" onPress={this.onConfirm} />
      </>
    );
  }
}

const styles = Theme.createStyle({
  options: { flexGrow: 1, flexShrink: 1, flexBasis: 316 },
});
