import { RESPONSE_CODE } from './responseCodes';

interface Failure {
  name?: string;
  message?: string;
  errorCode?: number;
  httpCode?: number;
  httpStatusText?: string;
  response?: string;
  data?: unknown;
  cause?: unknown;
}

/**
 * A failed call. `code` is never 0 or missing, because placeholders choose their picture by it. `msg` is empty if the
 * answer has no message: the caller then shows its own.
 */
export class RequestError extends Error {
  /** The answer's code, or the HTTP status, 777 without a connection, -777 after a timeout. */
  readonly errorCode: number;
  readonly httpCode?: number;
  readonly httpStatusText?: string;
  /** A body that was not JSON. */
  readonly response?: string;
  /** Some failures come with data, such as goods that are off the shelf. */
  readonly data?: unknown;

  constructor({ name, message, errorCode, httpCode, httpStatusText, response, data, cause }: Failure) {
    super(message, { cause });
    this.name = name ?? 'RequestError';
    this.errorCode = errorCode || RESPONSE_CODE.RESPONSE_UNKNOW;
    this.httpCode = httpCode;
    this.httpStatusText = httpStatusText;
    this.response = response;
    this.data = data;
  }

  get code(): number {
    return this.errorCode;
  }

  get msg(): string {
    return this.message;
  }
}
