import { act, render, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { playAsPhones, players } from '@/tests/phoneVideo';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import VideoMainScreen from './VideoMainScreen';

const sandbox = startSandbox();
mockLayoutSize();
playAsPhones();

it('plays the first video of the feed, and tells of none as watched that nobody has seen', async () => {
  Store.update(STATEKEYS.VIDEO_PLAY_NEXT_AUTO, true);
  render(
    <Root>
      <VideoMainScreen />
    </Root>,
  );
  await waitFor(() => expect(players.filter(({ playing }) => playing)).toHaveLength(1));
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(players.findIndex(({ playing }) => playing)).toBe(0);
  expect(sandbox.countOf(apiMap.video.getPlayedVideo)).toBe(0);
});
