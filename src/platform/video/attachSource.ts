const HLS_TYPE = 'application/vnd.apple.mpegurl';

const isStream = (uri: string): boolean => /\.m3u8(\?|$)/i.test(uri);

/** Gives the element its video; the result takes it away, so that nothing goes on loading. */
export const attachSource = (video: HTMLVideoElement, uri: string, onFail: (reason: string) => void): (() => void) => {
  let detach = (): void => undefined;
  let isGone = false;
  if (!isStream(uri) || video.canPlayType(HLS_TYPE)) video.src = uri;
  else {
    import('hls.js/light').then(
      ({ default: Hls }) => {
        if (isGone) return;
        const stream = new Hls();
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
    video.pause();
    video.removeAttribute('src');
    video.load();
  };
};
