import { Navigator } from '@/framework/navigation/Navigator';
import type { ChosenPieces } from '@/screens/order/routes';
import { PackageGoodsSelectScreen } from './PackageGoodsSelectScreen';
import { refundable } from './pieceGroups';

export default class RefundGoodsSelectScreen extends PackageGoodsSelectScreen {
  protected override filterPieces = refundable;
  protected override nothingToCancel = '请选择要取消退款的商品';
  protected override openConfirmation = (chosen: ChosenPieces): void => Navigator.to('ROUTES_REFUND_CONFIRM', chosen);
}
