import { beginsAnewWith } from '../../../../components/base/beginsAnewWith';
import { Navigator } from '../../../../framework/navigation/Navigator';
import type { ChosenPieces } from '../../routes';
import { PackageGoodsSelectScreen } from './PackageGoodsSelectScreen';
import { returnable } from './pieceGroups';

@beginsAnewWith('type', 'packageId')
export default class ReturnGoodsSelectScreen extends PackageGoodsSelectScreen {
  protected override offer = returnable;
  protected override nothingToCancel = '请选择要取消退货的商品';
  protected override confirm = (chosen: ChosenPieces): void => Navigator.to('ROUTES_RETURN_CONFIRM', chosen);
}
