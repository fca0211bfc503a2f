import type { ComponentType } from 'react';

export interface QrCameraProps {
  isTorchOn: boolean;
  /** Called when a code is recognised, and once a second while it stays visible. */
  onCode: (text: string) => void;
  /** The app has no permission for the camera, or there is none. */
  onFail: () => void;
}

/** The camera's picture, filling the view, with QR codes recognised in it. */
export type QrCameraView = ComponentType<QrCameraProps>;

/** The text of the QR code in a picture. Fails where there is none. */
export type DecodeQrCode = (address: string) => Promise<string>;
