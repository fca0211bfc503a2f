import type { ComponentType } from 'react';

export interface QrCameraProps {
  isTorchOn: boolean;
  /** Called when a code is recognised, and once a second while it stays visible. */
  onCode: (text: string) => void;
  /** The camera is refused to the app, or there is none. */
  onFail: () => void;
}

/** What the camera sees, filling its place, and the QR codes in it. */
export type QrCameraView = ComponentType<QrCameraProps>;

/** The text of the QR code in a picture. Fails where there is none. */
export type DecodeQrCode = (address: string) => Promise<string>;
