import { ApiClient } from '../../../../framework/api/ApiClient';
import type { LegacyOrder } from '../../../../framework/api/records/legacyOrder';
import { refundLines, shownLine, type LegacyLine } from '../legacyLines';
import { STATUS_CANNOT_REFUND_RETURN, STATUS_RELATED_REFUND_RETURN } from '../lineStates';

type Shown = Parameters<typeof shownLine>[0];

/** Some pieces of a line become a line of their own with another id: only what they are tells them. */
const contentOf = (lines: readonly Shown[]): string =>
  lines
    .map(shownLine)
    .map(({ marks, title, sku, count }) => JSON.stringify([marks, title, sku, count]))
    .toSorted()
    .join();

/** A refund or return of just these lines that the order didn't have before. */
export const findLegacyApplication = async (
  before: LegacyOrder,
  now: LegacyOrder,
  asked: readonly LegacyLine[],
): Promise<{ id: string } | undefined> => {
  const isIn = (list: readonly number[]) => (line: LegacyLine) => list.includes(Number(line.status));
  const busy = new Set(
    refundLines(before)
      .filter(isIn(STATUS_CANNOT_REFUND_RETURN))
      .map((line) => line.order_son_id),
  );
  const seen = new Set(before.list.map(({ mission_id }) => String(mission_id)));
  for (const line of refundLines(now).filter(isIn(STATUS_RELATED_REFUND_RETURN))) {
    if (busy.has(line.order_son_id) || ('mission_id' in line && seen.has(String(line.mission_id)))) continue;
    const { data } = await ApiClient.order.getRefundReturnSingleStatus({ order_son_id: line.order_son_id });
    if (!seen.has(String(data.id)) && contentOf([...data.list, ...data.gift_or_wrap]) === contentOf(asked)) {
      return { id: String(data.id) };
    }
    seen.add(String(data.id));
  }
  return undefined;
};
