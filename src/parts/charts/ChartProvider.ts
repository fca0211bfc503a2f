import type { ReactNode } from 'react';
import type { OwnStall } from '../../framework/api/records/seller';

export type ChartStall = Partial<Pick<OwnStall, 'sid' | 'zdid'>>;

export interface ChartDetail {
  headers: readonly string[];
  rows: readonly (readonly string[])[];
}

/** One kind of a stall's statistics: what is asked for it, and how it is drawn. */
export interface ChartProvider<Data extends { list: readonly unknown[] } = { list: readonly unknown[] }> {
  title: string;
  /** Nothing when there is nothing to show. */
  getData: (from: Date, to: Date, shopInfo: ChartStall) => Promise<Data | undefined>;
  getChart: (data: Data) => ReactNode;
  /** How high that is, so that nothing below has to move. */
  heightOf: (days: number) => number;
  /** The figures as a table; without data its head. */
  toDetail?: (data?: Data) => ChartDetail;
}
