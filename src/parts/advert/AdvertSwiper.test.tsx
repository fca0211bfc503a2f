import { render, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { AdvertSwiper } from './AdvertSwiper';

const sandbox = startSandbox();
const room = { width: 359, height: 90 };

const open = () => {
  const { container, unmount } = render(<AdvertSwiper placement="user.banner" room={room} />);
  return { height: () => (container.firstElementChild as HTMLElement | null)?.style.height, unmount };
};

it('keeps room for its adverts, but none where there were none the last time', async () => {
  const first = open();
  expect(first.height()).toBe('90px');
  expect(await screen.findAllByLabelText('活动')).not.toHaveLength(0);
  expect(first.height()).toBe('90px');
  first.unmount();

  sandbox.answer(apiMap.promote.getAdverts, () => ({ items: [] }) as never);
  const empty = open();
  await waitFor(() => expect(empty.height()).toBeUndefined());
  empty.unmount();
  expect(open().height()).toBeUndefined();
});
