import { expect, it } from 'vitest';
import { connectAlipay } from './connectAlipay';

it.each([
  [{ resultStatus: '9000', memo: '' }, '9000'],
  [{ resultStatus: 6001, memo: null }, '6001'],
  [{ resultStatus: '' }, '6004'],
  [{}, '6004'],
])('reads what the SDK reports: %j', async (report, resultStatus) => {
  expect(await connectAlipay({ pay: async () => report }).pay('order')).toMatchObject({ resultStatus });
});
