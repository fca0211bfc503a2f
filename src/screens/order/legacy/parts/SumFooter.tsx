import type { ReactNode } from 'react';
import { BarPill } from '../../../../components/bottombar/BarPill';
import type { Fen } from '../../../../framework/api/records/money';
import { AfterSaleFooter } from '../../afterSale/parts/AfterSaleFooter';

interface SubmitProps {
  /** The sum couldn't be had: nobody applies without having seen it. */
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
  /** Nothing until the server has named it. */
  money?: Fen;
  children?: ReactNode;
}

/** The foot of an older refund or return. */
export const SumFooter = ({ pieces, money, children }: Props) => (
  <AfterSaleFooter name={`共${pieces}件 应退: `} money={money}>
    {children}
  </AfterSaleFooter>
);
