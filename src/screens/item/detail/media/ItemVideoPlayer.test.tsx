/*
 * Renders the player, makes its video element fail and checks the message that the user sees.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { ItemVideoPlayer } from './ItemVideoPlayer';

it('says in the user’s language that a video can’t be played', () => {
  const nothing = vi.fn();
  const { container } = render(
    <ItemVideoPlayer videoUrl="https://video.test/a.mp4" onVideoEnd={nothing} onDownload={nothing} />,
  );
  // Fired by hand, so the test needs no real video.
  fireEvent.error(container.querySelector('video') as HTMLVideoElement);
  // No Latin letter may appear, as it would in a raw English error text.
  expect(screen.getByText(/^视频加载失败/).textContent).not.toMatch(/[a-z]/i);
});
