import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef, useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { formatTime } from './formatTime';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer';

const video = (index = 0) => document.querySelectorAll('video')[index] as HTMLVideoElement;
const load = (duration: number, index = 0): void => {
  Object.defineProperty(video(index), 'duration', { value: duration, configurable: true });
  fireEvent.loadStart(video(index));
  fireEvent.loadedMetadata(video(index));
};
const tap = () => fireEvent.click(screen.getByLabelText(/播放控件$/));
const areControlsShown = () => screen.queryByLabelText('隐藏播放控件') !== null;
const pass = (time: number): void => act(() => void vi.advanceTimersByTime(time));

/** Follows its player, as callers do. */
const Video = ({ uri = 'https://example.com/a.mp4', ...props }: Partial<VideoPlayerProps> & { uri?: string }) => {
  const [paused, setPaused] = useState(true);
  return (
    <VideoPlayer
      source={{ uri }}
      paused={paused}
      showOnStart
      onPlay={() => setPaused(false)}
      onPause={() => setPaused(true)}
      {...props}
    />
  );
};

beforeEach(() => void vi.useFakeTimers());

it.each([
  [75.9, 100, '01:15'],
  [3725, 3725, '62:05'],
  [-1, 100, '00:00'],
  [12, 0, '00:00'],
  [1, Number.NaN, '00:00'],
])('shows %d of %d seconds as %s', (seconds, duration, text) => expect(formatTime(seconds, duration)).toBe(text));

it.each([
  ['a double tap turns full screen on and leaves the controls', 250, 1, true],
  ['two slow taps show and hide the controls', 400, 0, false],
])('%s', (_name, pause, fullscreens, isShown) => {
  const onEnterFullscreen = vi.fn();
  render(<Video showOnStart={false} onEnterFullscreen={onEnterFullscreen} />);
  load(100);
  tap();
  pass(pause);
  tap();
  expect([onEnterFullscreen.mock.calls.length, areControlsShown()]).toEqual([fullscreens, isShown]);
});

it('hides the controls a while after the last press', () => {
  render(<Video controlTimeout={3000} />);
  load(100);
  pass(2000);
  fireEvent.click(screen.getByLabelText('播放'));
  expect(video().paused).toBe(false);
  pass(2900);
  expect(areControlsShown()).toBe(true);
  pass(100);
  expect(areControlsShown()).toBe(false);
});

it('goes on where its caller does not follow the pause', () => {
  render(<VideoPlayer source={{ uri: 'https://example.com/a.mp4' }} showOnStart />);
  fireEvent.click(screen.getByLabelText('暂停'));
  expect(video().paused).toBe(false);
});

it('plays one sound at a time, and the first again when the second has gone', () => {
  const Both = ({ hasSecond = true }) => (
    <>
      <VideoPlayer source={{ uri: 'https://example.com/live.mp4' }} controls={false} />
      {hasSecond && <Video />}
    </>
  );
  const { rerender } = render(<Both />);
  const states = () => [...document.querySelectorAll('video')].map(({ paused }) => paused);
  expect(states()).toEqual([false, true]);
  fireEvent.click(screen.getByLabelText('播放'));
  expect(states()).toEqual([true, false]);
  rerender(<Both hasSecond={false} />);
  expect(states()).toEqual([false]);
});

it('lets silent videos play beside one that is heard', () => {
  render([1, 2].map((key) => <VideoPlayer key={key} source={{ uri: `https://example.com/${key}.mp4` }} muted />));
  expect([video(0).paused, video(1).paused]).toEqual([false, false]);
  fireEvent.click(screen.getAllByLabelText('打开声音')[0] as HTMLElement);
  expect([video(0).muted, video(0).paused, video(1).paused]).toEqual([false, false, false]);
});

it('rests while the app is in the background', () => {
  render(<VideoPlayer source={{ uri: 'https://example.com/a.mp4' }} />);
  const see = (visibilityState: string) =>
    act(() => {
      Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    });
  see('hidden');
  expect(video().paused).toBe(true);
  see('visible');
  expect(video().paused).toBe(false);
});

it('is moved in steps by keyboard, within its length', () => {
  const onEnd = vi.fn();
  render(<Video onEnd={onEnd} />);
  load(12);
  const press = (key: string): number => {
    fireEvent.keyDown(screen.getByRole('slider'), { key });
    return video().currentTime;
  };
  expect(['ArrowLeft', 'ArrowRight', 'ArrowRight', 'ArrowLeft'].map(press)).toEqual([0, 5, 10, 5]);
  press('ArrowRight');
  expect(onEnd).not.toHaveBeenCalled();
  press('ArrowRight');
  expect(onEnd).toHaveBeenCalledOnce();
});

it('shows that something outside has paused it, and plays the next video with the same player', () => {
  const { rerender } = render(<Video />);
  load(100);
  fireEvent.click(screen.getByLabelText('播放'));
  const element = video();
  act(() => element.pause());
  fireEvent.pause(element);
  fireEvent.click(screen.getByLabelText('播放'));
  expect(element.paused).toBe(false);
  rerender(<Video uri="https://example.com/b.mp4" />);
  expect([video() === element, element.src, element.paused]).toEqual([true, 'https://example.com/b.mp4', false]);
});

it('shows a failure and retries', () => {
  render(<Video />);
  fireEvent.error(video());
  expect(screen.getByText('加载失败')).toBeTruthy();
  expect(video()).toBeUndefined();
  fireEvent.click(screen.getByText('重新加载'));
  expect(video().src).toBe('https://example.com/a.mp4');
});

it('takes sound and shape from its caller once, and speed at any time', () => {
  const element = (props: Partial<VideoPlayerProps>) => <VideoPlayer source={{ uri: 'a.mp4' }} {...props} />;
  const { rerender } = render(element({ volume: 0.5, rate: 1 }));
  rerender(element({ volume: 1, rate: 2, muted: true }));
  expect([video().volume, video().muted, video().playbackRate]).toEqual([0.5, false, 2]);
});

it('leaves nothing behind', () => {
  const player = createRef<VideoPlayer>();
  const { unmount } = render(<VideoPlayer ref={player} source={{ uri: 'https://example.com/a.mp4' }} showOnStart />);
  load(100);
  const element = video();
  unmount();
  expect([element.paused, element.hasAttribute('src'), vi.getTimerCount()]).toEqual([true, false, 0]);
});
