import { Navigator } from '@/framework/navigation/Navigator';
import { returnable } from '../legacyLines';
import type { LegacyChoice } from '../routes';
import { GoodsSelectScreen } from './GoodsSelectScreen';

export default class ReturnGoodsSelectDeprecateScreen extends GoodsSelectScreen {
  protected override title = '选择要退货的商品';
  protected override nothingChosen = '请选择需要退货的商品';
  protected override linesOf = returnable;
  protected override openConfirmation = (choice: LegacyChoice): void =>
    Navigator.to('ROUTES_RETURN_CONFIRM_DEPRECATE', choice);
}
