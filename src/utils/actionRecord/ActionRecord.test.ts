import { expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { Request } from '@/framework/session/Request';
import * as ActionRecord from './ActionRecord';

const sandbox = startSandbox();

it('notes what signed-in users do, and nobody notices a failure', async () => {
  signInAs(sandbox, 'buyer-full');
  const sent: unknown[] = [];
  sandbox.answer(apiMap.video.postActionRecord, ({ eventType, shareChannel }) => {
    sent.push([eventType, shareChannel]);
    return refuse('系统繁忙')();
  });
  await ActionRecord.video(1, 2, 'video_share', 3);
  await Request.iSession?.clearSession();
  await ActionRecord.video(1, 2, 'video_like');
  expect(sent).toEqual([['video_share', 3]]);
});
