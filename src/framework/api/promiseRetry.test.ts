import { expect, it } from 'vitest';
import { ApiStopError } from './ApiStopError';
import { promiseRetry } from './promiseRetry';

it.each([
  ['a success on the third try', () => new Error('lost'), 5, 'done', 3],
  ['the last failure', () => new Error('lost'), 2, 'lost', 2],
  ['a failure that ends the tries', () => new ApiStopError({ code: 2001, msg: '登录取消' }), 5, '登录取消', 1],
])('gives %s', async (_case, failure, max_tries, outcome, expected) => {
  let tries = 0;
  const operation = () => {
    tries += 1;
    if (tries < 3) throw failure();
    return 'done';
  };
  const result = await promiseRetry(operation, { interval: 0, max_tries, throw_original: true }).catch(
    (error: Error) => error.message,
  );
  expect([result, tries]).toEqual([outcome, expected]);
});
