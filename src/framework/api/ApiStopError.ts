import type { ApiFailure } from './ApiError';
import { StopError } from './promiseRetry';

/** A failure that a retry can't fix, such as a login that the user has closed. */
export class ApiStopError extends StopError {
  readonly code: number;
  readonly msg: string;
  readonly data?: unknown;

  constructor({ code, msg, data }: ApiFailure, cause?: unknown) {
    super(msg, { cause });
    this.code = code;
    this.msg = msg;
    this.data = data;
  }
}
