/** Milliseconds. The chat service's SDK itself gives most requests up after 15 to 16 seconds. */
const TIMEOUT = 20_000;

/** For what the SDK may wait for without end. */
export const withTimeout = <Result>(work: Promise<Result>): Promise<Result> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('聊天服务没有响应')), TIMEOUT);
  });
  return Promise.race([work, timeout]).finally(() => clearTimeout(timer));
};
