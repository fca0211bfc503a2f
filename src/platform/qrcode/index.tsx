import { requireOptionalNativeModule } from 'expo';
import { Camera, CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { normalizeUrl } from '../http/normalizeUrl';
import { oncePerSecond } from './oncePerSecond';
import type { DecodeQrCode, QrCameraProps, QrCameraView } from './types';

export const QrCamera = (({ isTorchOn, onCode, onFail }: QrCameraProps) => {
  const [isAllowed, setIsAllowed] = useState(false);
  const report = useMemo(() => oncePerSecond(onCode), [onCode]);
  const fail = useEffectEvent(onFail);
  useEffect(() => {
    Camera.getCameraPermissionsAsync().then(
      ({ granted }) => (granted ? setIsAllowed(true) : fail()),
      () => fail(),
    );
  }, []);

  if (!isAllowed) return null;
  return (
    <CameraView
      mute
      enableTorch={isTorchOn}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => report(data)}
      onMountError={onFail}
      style={StyleSheet.absoluteFill}
    />
  );
}) satisfies QrCameraView;

interface NativeReader {
  read: (address: string) => Promise<string | null>;
}

/** `modules/codereader`, on Android only. */
const reader = requireOptionalNativeModule<NativeReader>('CodeReader');

const read = async (address: string): Promise<string | null | undefined> =>
  reader ? reader.read(address) : (await Camera.scanFromURLAsync(address, ['qr']))[0]?.data;

export const decodeQrCode = (async (address) => {
  const code = await read(normalizeUrl(address));
  if (!code) throw new Error('There is no QR code in this picture');
  return code;
}) satisfies DecodeQrCode;
