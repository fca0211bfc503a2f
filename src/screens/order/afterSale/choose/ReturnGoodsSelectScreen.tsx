import { Navigator } from '@/framework/navigation/Navigator';
import type { ChosenPieces } from '@/screens/order/routes';
import { PackageGoodsSelectScreen } from './PackageGoodsSelectScreen';
import { returnable } from './pieceGroups';

export default class ReturnGoodsSelectScreen extends PackageGoodsSelectScreen {
  protected override filterPieces = returnable;
  protected override nothingToCancel = '请选择要取消退货的商品';
  protected override openConfirmation = (chosen: ChosenPieces): void => Navigator.to('ROUTES_RETURN_CONFIRM', chosen);
}
