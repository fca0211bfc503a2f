import { render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { useSafeRows } from './useSafeRows';

const sandbox = startSandbox();

const Amount = ({ order }: { order: { fen: number } | null }) => <Text>{order!.fen}</Text>;

const Orders = ({ rows, marksBroken }: { rows: ({ fen: number } | null)[]; marksBroken?: boolean }) => {
  const draw = useSafeRows((order: { fen: number } | null): ReactElement => <Amount order={order} />, marksBroken);
  return rows.map((row, place) => <Text key={place}>{draw(row)}</Text>);
};

it('leaves the other rows where one can’t be drawn, reports that once, and draws a new one in its place', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { container, rerender } = render(<Orders rows={[{ fen: 1 }, null, { fen: 3 }]} />);
  expect(container.textContent).toBe('13');
  rerender(<Orders marksBroken rows={[{ fen: 1 }, null, { fen: 3 }]} />);
  expect(container.textContent).toBe('1这条内容无法显示3');
  rerender(<Orders marksBroken rows={[{ fen: 1 }, { fen: 2 }, { fen: 3 }]} />);
  expect(container.textContent).toBe('123');
  expect(screen.queryByText('这条内容无法显示')).toBeNull();
  await vi.waitFor(() => expect(sandbox.countOf(apiMap.log.push)).toBe(1));
});
