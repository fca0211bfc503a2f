import type { AppStateStatus } from 'react-native';
import { expect, it } from 'vitest';
import { clock } from '@/tests/clock';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { signInAs } from '@/tests/sandbox/signInAs';
import { foreground } from '@/framework/events/foreground';
import { Request } from '@/framework/session/Request';
import { reload, update } from './AppState';

const sandbox = startSandbox();
clock.hurry();

it.each<[string, AppStateStatus[], () => void, boolean[]]>([
  ['people are back', ['active', 'background'], () => update('active'), [false]],
  ['there is a network again', ['active'], reload, [false]],
  ['there is one while the system asks something above the app', ['active', 'inactive'], reload, []],
])('renews a login that has run out before pages load because %s', async (_why, states, happens, expected) => {
  signInAs(sandbox, 'buyer-full');
  states.forEach(update);
  const told: boolean[] = [];
  const stop = foreground.on('returned', () => told.push(Request.iSession?.isExpired() ?? true));
  if (Request.iSession) Request.iSession.expired = 1;
  happens();
  await new Promise((resolve) => setTimeout(resolve, 1000));
  expect(told).toEqual(expected);
  stop();
});
