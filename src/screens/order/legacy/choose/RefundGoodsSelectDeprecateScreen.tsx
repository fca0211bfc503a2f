import { Navigator } from '@/framework/navigation/Navigator';
import { refundable } from '../legacyLines';
import type { LegacyChoice } from '../routes';
import { GoodsSelectScreen } from './GoodsSelectScreen';

export default class RefundGoodsSelectDeprecateScreen extends GoodsSelectScreen {
  protected override title = '选择要退款的商品';
  protected override nothingChosen = '请选择需要退款的商品';
  protected override linesOf = refundable;
  protected override openConfirmation = (choice: LegacyChoice): void =>
    Navigator.to('ROUTES_REFUND_CONFIRM_DEPRECATE', choice);
}
