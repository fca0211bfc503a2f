import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { KeepAwake } from './types';

let count = 0;

export const keepAwake: KeepAwake = () => {
  const tag = `${(count += 1)}`;
  const isOn = activateKeepAwakeAsync(tag).catch((error: unknown) => console.log('屏幕可能会熄灭', error));
  return () => void isOn.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
};
