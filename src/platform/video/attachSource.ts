/** Live streams play three seconds behind the camera, free what has been played, and catch up after a delay. */
const LIVE = {
  liveSyncDurationCount: 2,
  liveMaxLatencyDurationCount: 5,
  liveDurationInfinity: true,
  backBufferLength: 10,
  maxLiveSyncPlaybackRate: 1.2,
};

/** Other browsers claim to play HLS, too, but start at the oldest part of a live stream. */
const playsStreamsWell = (): boolean => 'ManagedMediaSource' in window || !('MediaSource' in window);

const isStream = (uri: string): boolean => /\.m3u8(\?|$)/i.test(uri);

/** Sets the element's video; the returned function removes it and stops its loading. */
export const attachSource = (video: HTMLVideoElement, uri: string, onFail: (reason: string) => void): (() => void) => {
  let detach = (): void => undefined;
  let isGone = false;
  if (!isStream(uri) || playsStreamsWell()) video.src = uri;
  else {
    import('hls.js/light').then(
      ({ default: Hls }) => {
        if (isGone) return;
        const stream = new Hls(LIVE);
        stream.on(Hls.Events.ERROR, (_event, { fatal, details }) => fatal && onFail(details));
        stream.loadSource(uri);
        stream.attachMedia(video);
        detach = () => stream.destroy();
      },
      () => !isGone && onFail('network'),
    );
  }
  return () => {
    isGone = true;
    detach();
    video.removeAttribute('src');
    video.pause();
    video.load();
  };
};
