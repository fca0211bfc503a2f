import { RequestError } from '../../framework/api/RequestError';

/** An earlier request was carried out as it was, and this one, which differs from it, wasn't sent. */
export class EarlierSent<Result = unknown> extends RequestError {
  constructor(
    message: string,
    readonly result: Result,
  ) {
    super({ message });
  }
}
