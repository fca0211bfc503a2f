import { promiseRetry } from '../../../framework/api/promiseRetry';
import { sendIdempotent } from '../../../utils/common/sendIdempotent';

/** The money has moved by then: a warehouse that doesn't hear of it would ask the buyer to pay once more. */
export const reportPaid = (report: () => Promise<unknown>, isKnown: () => Promise<boolean>): Promise<unknown> =>
  promiseRetry(() => sendIdempotent<unknown>(report, isKnown), { max_tries: 3, throw_original: true });
