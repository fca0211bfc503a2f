import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { oncePerSecond } from './oncePerSecond';
import { readQrCode } from './readQrCode';
import type { DecodeQrCode, QrCameraProps, QrCameraView } from './types';

/** Milliseconds between two scans. */
const PAUSE = 150;

const fill = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const;

export const QrCamera = (({ onCode, onFail }: QrCameraProps) => {
  const video = useRef<HTMLVideoElement>(null);
  const report = useMemo(() => oncePerSecond(onCode), [onCode]);
  const reportCode = useEffectEvent((code: string) => report(code));
  const fail = useEffectEvent(onFail);

  useEffect(() => {
    let stream: MediaStream | undefined;
    let timer: ReturnType<typeof setTimeout>;
    let isGone = false;
    const stop = (): void => stream?.getTracks().forEach((track) => track.stop());

    const scan = async (): Promise<void> => {
      const shown = video.current;
      const code = shown
        ? await readQrCode(shown, shown.videoWidth, shown.videoHeight).catch(() => undefined)
        : undefined;
      if (isGone) return;
      if (code) reportCode(code);
      timer = setTimeout(() => void scan(), PAUSE);
    };
    const start = async (): Promise<void> => {
      // Browsers allow the camera only on pages loaded over HTTPS.
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
      if (isGone) stop();
      else if (video.current) {
        video.current.srcObject = stream;
        void scan();
      }
    };
    start().catch(() => !isGone && fail());
    return () => {
      isGone = true;
      clearTimeout(timer);
      stop();
    };
  }, []);

  return <video ref={video} autoPlay muted playsInline style={fill} />;
}) satisfies QrCameraView;

export const decodeQrCode = (async (address) => {
  const picture = await createImageBitmap(await (await fetch(address)).blob());
  return readQrCode(picture, picture.width, picture.height);
}) satisfies DecodeQrCode;
