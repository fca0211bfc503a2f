import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import SiteMenuScreen from './SiteMenuScreen';

const sandbox = startSandbox();
const failures = watchFailures();

it('says that the cities could not be had, and asks for them again', async () => {
  addFault(sandbox.world, { on: 'site.list', status: 500, times: 1 });
  render(
    <Root>
      <SiteMenuScreen />
    </Root>,
  );
  await waitFor(() => expect(failures).toHaveBeenCalledExactlyOnceWith('获取站点失败 500'));
  await act(async () => void fireEvent.click(await screen.findByText('刷新试试')));
  await screen.findByText('广州');
});
