import type { ReactNode } from 'react';
import type { OwnStall } from '@/framework/api/records/seller';

export type ChartStall = Partial<Pick<OwnStall, 'sid' | 'zdid'>>;

export interface ChartDetail {
  headers: readonly string[];
  rows: readonly (readonly string[])[];
}

/** One kind of stall statistics: how it is loaded and rendered. */
export interface ChartProvider<Data extends { list: readonly unknown[] } = { list: readonly unknown[] }> {
  title: string;
  /** Undefined when there is nothing to show. */
  getData: (from: Date, to: Date, shopInfo: ChartStall) => Promise<Data | undefined>;
  getChart: (data: Data) => ReactNode;
  /** The height of the rendered chart, reserved so that nothing below moves. */
  heightOf: (days: number) => number;
  /** The figures as a table; without data only its header. */
  toDetail?: (data?: Data) => ChartDetail;
}
