import { beginsAnewWith } from '../../../../components/base/beginsAnewWith';
import { Navigator } from '../../../../framework/navigation/Navigator';
import type { ChosenPieces } from '../../routes';
import { PackageGoodsSelectScreen } from './PackageGoodsSelectScreen';
import { refundable } from './pieceGroups';

@beginsAnewWith('type', 'packageId')
export default class RefundGoodsSelectScreen extends PackageGoodsSelectScreen {
  protected override offer = refundable;
  protected override nothingToCancel = '请选择要取消退款的商品';
  protected override confirm = (chosen: ChosenPieces): void => Navigator.to('ROUTES_REFUND_CONFIRM', chosen);
}
