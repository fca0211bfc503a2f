import type { ReactNode } from 'react';
import type { Fen } from '../../../../framework/api/records/money';
import { AfterSaleFooter } from '../../afterSale/parts/AfterSaleFooter';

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
