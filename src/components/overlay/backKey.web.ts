import type { onBackKey as onPhoneBackKey } from './backKey';

const listeners: (() => void)[] = [];
let isListening = false;

/** Escape that ends the choice of a Chinese character is no back key. */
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
  step = navigationType === 'traverse' && userInitiated && listeners.length > 0 ? 'back' : 'app';
};

/** The user's back closes the overlay. The browser is sent forward again, and the navigation hears of neither. */
const onPopState = (event: PopStateEvent): void => {
  if (step === 'app') return;
  event.stopImmediatePropagation();
  step = step === 'back' ? 'forward' : 'app';
  if (step === 'app') return;
  history.forward();
  listeners.at(-1)?.();
};

/** In the browser, Escape and the browser's own back do what the back key does on phones. */
export const onBackKey = ((listener) => {
  if (!isListening) {
    isListening = true;
    window.addEventListener('keydown', onKeyDown, true);
    window.addEventListener('popstate', onPopState, true);
    // Older browsers don't tell whose step it is: there the back button moves the screens only.
    if ('navigation' in window) window.navigation.addEventListener('navigate', onNavigate);
  }
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}) satisfies typeof onPhoneBackKey;
