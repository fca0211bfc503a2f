import { RequestError } from '@/framework/api/RequestError';

/** It isn't known yet whether a request was carried out, so it must not be sent again. */
export class OutcomeUnknown extends RequestError {
  constructor(cause?: unknown, errorCode?: number) {
    super({ message: '网络不好，还不知道有没有成功。请稍后再试，不会重复提交', errorCode, cause });
  }
}
