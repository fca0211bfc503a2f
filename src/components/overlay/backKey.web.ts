import { customBackHandler } from '../../framework/navigation/backHandlers';
import { Navigator } from '../../framework/navigation/Navigator';
import type { onBackKey as onPhoneBackKey, watchBrowserBack as watchNoBrowser } from './backKey';

const listeners: (() => void)[] = [];
let isListening = false;

/** Escape also closes the input method's list of characters; that isn't a back key. */
const onKeyDown = (event: KeyboardEvent): void => {
  const isBackKey = event.key === 'Escape' && !event.isComposing && listeners.length > 0;
  if (!isBackKey) return;
  event.stopImmediatePropagation();
  listeners.at(-1)?.();
};

/** Whether the browser's next step through its history is the user's back, or the way forward again after it. */
let step: 'app' | 'back' | 'forward' = 'app';

const onNavigate = ({ navigationType, userInitiated }: NavigateEvent): void => {
  if (step === 'forward' && !userInitiated) return;
  step = navigationType === 'traverse' && userInitiated && customBackHandler.length > 0 ? 'back' : 'app';
};

/**
 * The user's back is for whoever takes the phones' back key: an overlay, or a screen such as a running payment. The
 * browser is sent forward again, and the navigation hears of neither. Only then may the answer move screens itself.
 */
const onPopState = (event: PopStateEvent): void => {
  if (step === 'app') return;
  event.stopImmediatePropagation();
  if (step === 'back') {
    step = 'forward';
    return history.forward();
  }
  step = 'app';
  Navigator.onHardwareBackPress();
  return undefined;
};

/** Called before the navigation adds its listener: the first listener can stop the event. */
export const watchBrowserBack = (() => {
  window.addEventListener('popstate', onPopState);
  // Older browsers don't tell whose step it is: there the back button moves the screens only.
  if ('navigation' in window) window.navigation.addEventListener('navigate', onNavigate);
}) satisfies typeof watchNoBrowser;

/** In the browser, Escape does for overlays what the back key does on phones. */
export const onBackKey = ((listener) => {
  if (!isListening) window.addEventListener('keydown', onKeyDown, true);
  isListening = true;
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}) satisfies typeof onPhoneBackKey;
