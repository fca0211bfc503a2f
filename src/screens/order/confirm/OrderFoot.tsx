import { useKeyboardShown } from '@/components/bottombar/useKeyboardShown';
import { ECreateOrderGoodsTag } from '@/framework/config/enums/goods';
import { ESite } from '@/framework/config/enums/sites';
import { ConfirmTip } from '@/parts/order/ConfirmTip';
import { checkCartGoodsWithOrderTag } from '@/utils/order/orderTags';
import { ConfirmFooter } from './ConfirmFooter';
import type { PlanState } from './plan/PlanState';

interface Props {
  plan: PlanState;
  isAgree: boolean;
  isSubmitting: boolean;
  onAgree: (isAgree: boolean) => void;
  onSubmit: () => unknown;
  /** Reloads what couldn't be loaded for the sum. */
  onRetry: () => unknown;
}

/** The agreements, the sum and the button to pay. Hidden while the keyboard is open. */
export const OrderFoot = ({ plan, isAgree, isSubmitting, onAgree, onSubmit, onRetry }: Props) => {
  const hasFailed = plan.sum === 'failed';
  if (useKeyboardShown()) return null;
  return (
    <>
      <ConfirmTip
        showCheckbox
        checked={isAgree}
        onChange={onAgree}
        showShowReturnAgreement={ESite.GZ in plan.sites}
        showDaifaServiceQualityAgreement={plan.lines.some((line) =>
          checkCartGoodsWithOrderTag(line, ECreateOrderGoodsTag.CheckQuality),
        )}
      />
      <ConfirmFooter
        amount={hasFailed ? undefined : plan.total}
        isPending={plan.sum === 'pending'}
        confirmText={hasFailed ? '重新计算' : isSubmitting ? '支付中...' : '确认支付'}
        onSubmit={hasFailed ? onRetry : onSubmit}
      />
    </>
  );
};
