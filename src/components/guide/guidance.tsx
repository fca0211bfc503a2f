import type { JSX } from 'react';
import { isBrandVivo } from '@/framework/api/deviceInfo';
import { storage } from '@/platform/storage';
import { TopView } from '../overlay/TopView';
import { LauncherGuide } from './LauncherGuide';

/** Returned by the update check when it has shown nothing. Only then are the start's other popups shown. */
export const NOT_SHOW = -1;

const WRAPPER = 'modal_guidance_wrapper';

interface GuidanceDefinition {
  key: string;
  renderView: (props: { onClose: () => void; key: string }) => JSX.Element;
}

export const APP_GUIDANCE = {
  LAUNCHER: {
    key: 'vosk_launcher_guidance_off',
    renderView: ({ key, onClose }) => <LauncherGuide key={key} onClose={onClose} />,
  },
} satisfies Record<string, GuidanceDefinition>;

/** Shows a guide over everything; `onClose` runs when it has closed. */
export const showGuidance = (definition: GuidanceDefinition, onClose?: () => void): void => {
  const close = (): void => {
    TopView.remove(WRAPPER);
    onClose?.();
  };
  TopView.set({ name: WRAPPER, element: definition.renderView({ onClose: close, key: WRAPPER }) });
};

/** Vivo's app review doesn't allow coach marks over the first page. */
export const isShowHomeGuide = (): boolean => !isBrandVivo();

export const shouldShowGuidance = async (key: string): Promise<boolean | undefined> => {
  if (!key) return undefined;
  try {
    return !(await storage.get(key));
  } catch {
    return false;
  }
};

export const guidanceOff = (key: string): Promise<void> => storage.set(key, 'true').catch(() => undefined);
