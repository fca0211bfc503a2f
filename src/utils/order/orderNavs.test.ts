import { expect, it, vi } from 'vitest';
import { expireSessions } from '../../../sandbox/world/sessions';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { Toast } from '../../components/overlay/Toast';
import { apiMap } from '../../framework/api/apiMap';
import { Navigator } from '../../framework/navigation/Navigator';
import { updateOrderNavs } from './orderNavs';

const sandbox = startSandbox();

it.each(['refuses a guest', 'answers a guest'])(
  'ends without a word when the login has ended and the platform %s',
  async (kind) => {
    const [to, info] = [vi.spyOn(Navigator, 'to').mockReturnValue(), vi.spyOn(Toast, 'info')];
    vi.spyOn(Navigator.stackNavigation, 'isReady').mockReturnValue(true);
    signInAs(sandbox, 'buyer-full');
    expireSessions(sandbox.world, false);
    if (kind === 'answers a guest') sandbox.answer(apiMap.orderv2.getOrderNavs, () => ({ items: [] }) as never);
    await updateOrderNavs();
    expect([to.mock.calls, info.mock.calls]).toEqual([[], []]);
  },
);
