export const isAsyncFunc = (value: unknown): value is (...input: never[]) => Promise<unknown> =>
  Object.prototype.toString.call(value) === '[object AsyncFunction]';
