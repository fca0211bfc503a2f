import { backKeyOwner } from '@/framework/navigation/backHandlers';
import { Navigator } from '@/framework/navigation/Navigator';
import type { listenToBackKey as listenToPhone, watchBrowserBack as watchNoBrowser } from './backKey';

/** Whether the browser's next history event was caused by the app, by the user's back button, or by undoing that. */
let step: 'app' | 'back' | 'forward' = 'app';

const onNavigate = ({ navigationType, userInitiated }: NavigateEvent): void => {
  if (step === 'forward' && !userInitiated) return;
  step = navigationType === 'traverse' && userInitiated && backKeyOwner() ? 'back' : 'app';
};

/**
 * The browser's back button works like the phones': it calls the handler of an overlay, or of a screen such as a
 * running payment. The browser then goes forward again, and the navigation gets neither event. The handler is called
 * after that, so that it can navigate itself.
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

/** Must be called before the navigation adds its listener, because the first listener can stop the event. */
export const watchBrowserBack = (() => {
  window.addEventListener('popstate', onPopState);
  // Older browsers don't reveal what caused the event: there the back button only goes back between screens.
  if ('navigation' in window) window.navigation.addEventListener('navigate', onNavigate);
}) satisfies typeof watchNoBrowser;

/** In the browser, Escape does what the back button does on phones. */
export const listenToBackKey = (() => {
  const onKeyDown = (event: KeyboardEvent): void => {
    // Escape also closes the suggestions of an input method, which doesn't count as the back button.
    if (event.key !== 'Escape' || event.isComposing) return;
    event.stopImmediatePropagation();
    Navigator.onHardwareBackPress();
  };
  window.addEventListener('keydown', onKeyDown, true);
  return () => window.removeEventListener('keydown', onKeyDown, true);
}) satisfies typeof listenToPhone;
