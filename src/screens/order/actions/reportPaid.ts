import { promiseRetry } from '../../../framework/api/promiseRetry';
import { sendOnce } from '../../../utils/common/sendOnce';

/** The money has moved by then: a warehouse that doesn't hear of it would ask the buyer to pay once more. */
export const reportPaid = (
  tradeId: string,
  report: () => Promise<unknown>,
  isKnown: () => Promise<boolean>,
): Promise<unknown> =>
  promiseRetry(sendOnce<unknown>(report, isKnown, `report paid ${tradeId}`), { max_tries: 3, throw_original: true });
