/** Milliseconds. */
const TIMEOUT = 15_000;

/** For what the chat service's SDK may wait for without end. */
export const withTimeout = <Result>(work: Promise<Result>): Promise<Result> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('聊天服务没有响应')), TIMEOUT);
  });
  return Promise.race([work, timeout]).finally(() => clearTimeout(timer));
};
