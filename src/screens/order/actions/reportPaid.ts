import { promiseRetry } from '../../../framework/api/promiseRetry';
import { sendIdempotent } from '../../../utils/common/sendIdempotent';

/** The money has moved by then: a warehouse that isn't told would charge the buyer again. */
export const reportPaid = (report: () => Promise<unknown>, isReported: () => Promise<boolean>): Promise<unknown> =>
  promiseRetry(() => sendIdempotent<unknown>(report, isReported), { max_tries: 3, throw_original: true });
