import { Camera, CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { onceASecond } from './onceASecond';
import type { DecodeQrCode, QrCameraProps, QrCameraView } from './types';

export const QrCamera = (({ isLit, onCode, onFail }: QrCameraProps) => {
  const [isAllowed, setIsAllowed] = useState(false);
  const report = useMemo(() => onceASecond(onCode), [onCode]);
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
      enableTorch={isLit}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => report(data)}
      onMountError={onFail}
      style={StyleSheet.absoluteFill}
    />
  );
}) satisfies QrCameraView;

export const decodeQrCode = (async (address) => {
  const [code] = await Camera.scanFromURLAsync(address, ['qr']);
  if (!code?.data) throw new Error('There is no QR code in this picture');
  return code.data;
}) satisfies DecodeQrCode;
