import { afterEach, expect, it, vi } from 'vitest';
import { apiMap } from '../../framework/api/apiMap';
import { startPlatform } from '../startPlatform';
import * as ActionRecord from './ActionRecord';

const { postActionRecord } = apiMap.video;

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('notes what signed-in users do, and nobody notices a failure', async () => {
  const platform = await startPlatform({ user: {} });
  const sent: unknown[] = [];
  platform.answer(postActionRecord, ({ eventType, shareChannel }) => {
    sent.push([eventType, shareChannel]);
    return Promise.reject('系统繁忙');
  });
  await ActionRecord.video(1, 2, 'video_share', 3);
  await platform.session.clearSession();
  await ActionRecord.video(1, 2, 'video_like');
  expect(sent).toEqual([['video_share', 3]]);
});
