import { get, type NoParams } from './entry';

/** The documentation server's sample call. */
export const getMsgMenuWithoutAuthV4 = {
  示例接口: get<NoParams, unknown>('/example/1645428146920', 9040),
};
