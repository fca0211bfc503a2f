import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { FactRow } from './FactRow';

it('copies by a press on the value too, and offers nothing where there is nothing to copy', () => {
  const copy = vi.fn();
  const { rerender } = render(<FactRow label="订单号" value="684120937715" onCopy={copy} />);
  fireEvent.click(screen.getByText('684120937715'));
  fireEvent.click(screen.getByText('复制'));
  expect(copy).toHaveBeenCalledTimes(2);
  rerender(<FactRow label="订单号" value="未知订单" />);
  expect(screen.queryByRole('button')).toBeNull();
});
