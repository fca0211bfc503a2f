import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { PressArea } from '../form/PressArea';
import { TickRow } from './TickRow';

it('has its tick while the list is edited, and a press on it opens nothing', async () => {
  const tick = vi.fn();
  const open = vi.fn();
  const row = (isEditing: boolean) => (
    <TickRow isEditing={isEditing} isTicked={false} name="林晓雯" onTick={tick}>
      <PressArea onPress={open}>
        <Text>138 0013 5672</Text>
      </PressArea>
    </TickRow>
  );
  const { rerender } = render(row(false));
  expect(screen.queryByLabelText('选择林晓雯')).toBeNull();

  rerender(row(true));
  fireEvent.click(screen.getByRole('checkbox', { name: '选择林晓雯' }));
  expect([tick, open].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);

  rerender(row(false));
  await waitFor(() => expect(screen.queryByLabelText('选择林晓雯')).toBeNull());
});
