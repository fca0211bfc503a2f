import { RequestError } from '../../framework/api/RequestError';

/** Nobody can say yet whether something was done. It isn't sent again before that is known. */
export class OutcomeUnknown extends RequestError {
  constructor(cause?: unknown) {
    super({ message: '网络不好，还不知道有没有成功。请稍后再试，不会重复提交', cause });
  }
}
