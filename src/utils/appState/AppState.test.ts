import { expect, it, vi } from 'vitest';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { foreground } from '../../framework/events/foreground';
import { Request } from '../../framework/session/Request';
import { update } from './AppState';

const sandbox = startSandbox();

it('renews a login that has run out before it says that people are back', async () => {
  signInAs(sandbox, 'buyer-full');
  const told: boolean[] = [];
  const stop = foreground.on('returned', () => told.push(Request.iSession?.isExpired() ?? true));
  update('active');
  update('background');
  if (Request.iSession) Request.iSession.expired = 1;
  expect(Request.iSession?.isExpired()).toBe(true);
  update('active');
  await vi.waitFor(() => expect(told).toEqual([false]));
  stop();
});
