import type { ComponentType } from 'react';

export interface QrCameraProps {
  isTorchOn: boolean;
  /** A code has come into sight. One that stays there is told once a second. */
  onCode: (text: string) => void;
  /** The camera is refused to the app, or there is none. */
  onFail: () => void;
}

/** What the camera sees, filling its place, and the QR codes in it. */
export type QrCameraView = ComponentType<QrCameraProps>;

/** The text of the QR code in a picture. Fails where there is none. */
export type DecodeQrCode = (address: string) => Promise<string>;
