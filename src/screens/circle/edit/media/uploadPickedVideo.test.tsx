import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import * as photos from '@/platform/photos';
import * as storage from '@/platform/upload';
import { videoFiles } from '@/platform/videoFiles';
import { uploadPickedVideo } from './uploadPickedVideo';

const sandbox = startSandbox();

const begin = () => {
  Store.update(STATEKEYS.IS_WIFI_NETWORK, true);
  vi.spyOn(photos, 'pickVideo').mockResolvedValue({ uri: 'file:///a.mov', size: 1e6 });
  vi.spyOn(videoFiles, 'getInfo').mockResolvedValue({ width: 1280, height: 720, duration: 6 });
  render(<Root>{null}</Root>);
  return uploadPickedVideo(new AbortController().signal);
};

it('can be cancelled even where the phone’s encoder hangs', async () => {
  const compress = vi.spyOn(videoFiles, 'compress').mockReturnValue(new Promise(() => undefined));
  const video = begin();
  fireEvent.click(await screen.findByRole('button', { name: '取消' }));
  expect(await video).toBeUndefined();
  await waitFor(() => expect(screen.queryByText('上传中')).toBeNull());
  expect((compress.mock.lastCall as unknown[])[3]).toMatchObject({ aborted: true });
});

it('speaks Chinese about whatever fails', async () => {
  vi.spyOn(videoFiles, 'compress').mockRejectedValue(new Error('Failed to extract video metadata'));
  void begin();
  await screen.findByText(/^上传失败/);
});

it('doesn’t go on for ever after an answer without the stored video', async () => {
  signInAs(sandbox, 'owner');
  vi.spyOn(videoFiles, 'compress').mockResolvedValue('file:///a.mp4');
  vi.spyOn(storage, 'postFile').mockResolvedValue();
  addFault(sandbox.world, { on: 'video-extend-info', hasNoData: true });
  void begin();
  await screen.findByText(/^上传失败/);
});
