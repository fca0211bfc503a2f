import { openSheet } from '@/components/overlay/openSheet';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { updateDictionary } from '@/utils/common/updateDictionary';
import { withLoadingToast } from '@/utils/common/withLoadingToast';
import { ReasonSelector } from './ReasonSelector';

interface Options {
  title: string;
  reasons?: readonly string[];
  selectedReason?: string;
  /** Called only with a reason that wasn't already chosen. */
  onSelect?: (reason: string) => void;
}

export const DEFAULT_REFUND_REASONS: readonly string[] = [
  '信息填写错误，重新下单',
  '多拍/拍错',
  '档口缺货',
  '决定亲自拿',
  '电商客户取消订单',
  '超时未发货',
  '其他原因',
];

const showReasons = async ({ title, reasons = [], selectedReason, onSelect }: Options): Promise<void> => {
  const reason = await openSheet<string>({ modalKey: 'reason_selector_modal', label: title }, (close) => (
    <ReasonSelector title={title} reasons={reasons} selected={selectedReason} onClose={close} />
  ));
  if (reason) onSelect?.(reason);
};

export const showRefundReasonSelector = (options: Options): Promise<void> =>
  showReasons({ reasons: DEFAULT_REFUND_REASONS, ...options });

const returnReasons = (): string[] => Store.get(STATEKEYS.DICTIONARY_ORDER_RETURN_REASON) ?? [];

/** The reasons are part of the dictionary, which may have failed to load at the start. */
export const showReturnReasonSelector = async (options: Options): Promise<void> => {
  if (returnReasons().length === 0 && !(await withLoadingToast(updateDictionary, '获取退货原因失败'))) return;
  await showReasons({ reasons: returnReasons(), ...options });
};
