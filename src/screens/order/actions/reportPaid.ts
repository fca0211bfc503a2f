import { promiseRetry } from '../../../framework/api/promiseRetry';
import { applyChange } from '../../../utils/common/applyChange';

/** The money has moved by then: a warehouse that doesn't hear of it would ask the buyer to pay once more. */
export const reportPaid = (report: () => Promise<unknown>, isKnown: () => Promise<boolean>): Promise<unknown> =>
  promiseRetry(() => applyChange<unknown>(report, isKnown), { max_tries: 3, throw_original: true });
