import { createEvents } from '@/framework/events/createEvents';

type VideoState = 'playing' | 'paused';

/** The videos of one list of posts: at most one has a player. */
export class VideoControls {
  private current?: { id: number; state: VideoState };
  private readonly events = createEvents<{ change: undefined }>();

  subscribe = (listener: () => void): (() => void) => this.events.on('change', listener);

  /** Undefined while the video shows its poster. */
  getState = (id: number): VideoState | undefined => (this.current?.id === id ? this.current.state : undefined);

  play = (id: number): void => this.set({ id, state: 'playing' });

  stopPlayingVideo = (): void => {
    if (this.current?.state === 'playing') this.set({ ...this.current, state: 'paused' });
  };

  /** Called when the video has ended, or its card was scrolled away. */
  closePlayer = (id: number): void => {
    if (this.current?.id === id) this.set(undefined);
  };

  private set(current: VideoControls['current']): void {
    this.current = current;
    this.events.emit('change');
  }
}
