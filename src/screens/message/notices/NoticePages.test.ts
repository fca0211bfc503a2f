import { expect, it, vi } from 'vitest';
import { expireSessions } from '@/sandbox/world/sessions';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Navigator } from '@/framework/navigation/Navigator';
import { Request } from '@/framework/session/Request';
import { NoticePages } from './NoticePages';

const sandbox = startSandbox();

it.each([
  ['a guest', () => undefined],
  ['somebody whose login has ended elsewhere', () => signInAs(sandbox, 'buyer-full')],
])('opens no login over a notice that %s reads', async (_who, begin) => {
  const opened = vi.spyOn(Navigator, 'to').mockReturnValue();
  vi.spyOn(Navigator.stackNavigation, 'isReady').mockReturnValue(true);
  begin();
  expireSessions(sandbox.world, false);
  if (Request.iSession) Request.iSession.isLoginRequested = true;
  await new NoticePages('appPlatformNotice').markRead({ id: 1, status: 0 } as never);
  expect(opened).not.toHaveBeenCalled();
});
