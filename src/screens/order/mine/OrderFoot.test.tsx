import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { PackageRecord } from '@/framework/api/records/order';
import { paidSumOf } from './orderAmounts';
import { CardSum } from './OrderFoot';

it.each([
  [[1200, 345], '¥15.45'],
  [[1200, null], '¥--'],
  [[], '¥--'],
])('packages of %j fen are shown as %s', (totals, shown) => {
  const pkgs = totals.map((actualTotal) => ({ actualTotal }) as PackageRecord);
  const { container } = render(<CardSum name="实付款" money={paidSumOf(pkgs)} fees="" />);
  expect(container.textContent).toBe(`实付款 ${shown}`);
});
