import type { ReactNode } from 'react';
import { BarPill } from '@/components/bottombar/BarPill';
import type { Fen } from '@/framework/api/records/money';
import { AfterSaleFooter } from '@/screens/order/afterSale/parts/AfterSaleFooter';

interface SubmitProps {
  /** Without the sum nobody can apply, only load it again. */
  hasFailed: boolean;
  onPress: () => unknown;
  onRetry: () => unknown;
}

export const SubmitPill = ({ hasFailed, onPress, onRetry }: SubmitProps) => (
  <BarPill isLone name={hasFailed ? '重新获取退款金额' : '提交'} onPress={hasFailed ? onRetry : onPress} />
);

interface Props {
  /** Gifts and boxes don't count. */
  pieces: number;
  /** Missing until it is loaded. */
  money?: Fen;
  children?: ReactNode;
}

/** The foot of an older refund or return. */
export const SumFooter = ({ pieces, money, children }: Props) => (
  <AfterSaleFooter name={`共${pieces}件 应退: `} money={money}>
    {children}
  </AfterSaleFooter>
);
