import { useEffect, useRef, type ComponentType } from 'react';
import { View } from 'react-native';
import { useStableHandler } from '@/components/form/useStableHandler';
import { DECISION, type PullGestureProps } from './types';

/** The click at the end of a pull with the mouse must not press the row below it. */
const swallowNextClick = (): void => {
  const swallow = (event: Event): void => {
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
};

/** Reports downward pulls over its children, by touch or mouse. */
export const PullGesture = (({ isEnabled, onPull, onRelease, style, children }) => {
  const area = useRef<View>(null);
  const pull = useStableHandler(onPull);
  const release = useStableHandler(onRelease);

  useEffect(() => {
    const node = area.current as unknown as HTMLElement | null;
    if (!isEnabled || !node) return undefined;
    let start: PointerEvent | undefined;
    let last: PointerEvent | undefined;
    let distance = 0;
    let speed = 0;
    let isPulling = false;

    const begin = (event: PointerEvent): void => {
      if (event.isPrimary && event.button === 0) start = event;
    };
    const move = (event: PointerEvent): void => {
      if (!start) return;
      const down = event.clientY - start.clientY;
      const aside = Math.abs(event.clientX - start.clientX);
      if (!isPulling) {
        if (down < -DECISION || (aside > DECISION && aside > down)) start = undefined;
        if (!start || down <= DECISION) return;
        isPulling = true;
        node.style.userSelect = 'none';
      }
      if (last) speed = (event.clientY - last.clientY) / Math.max(event.timeStamp - last.timeStamp, 1);
      last = event;
      distance = down;
      pull(distance);
    };
    const end = (): void => {
      if (isPulling) {
        node.style.userSelect = '';
        swallowNextClick();
        release(distance, speed);
      }
      start = undefined;
      last = undefined;
      isPulling = false;
    };
    // Without `preventDefault` at this point, the browser scrolls the page itself and ends the touch.
    const holdScroll = (event: TouchEvent): void => {
      if (isPulling && event.cancelable) event.preventDefault();
    };

    node.addEventListener('pointerdown', begin);
    node.addEventListener('touchmove', holdScroll, { passive: false });
    window.addEventListener('pointermove', move);
    window.addEventListener('pointerup', end);
    window.addEventListener('pointercancel', end);
    return () => {
      end();
      node.removeEventListener('pointerdown', begin);
      node.removeEventListener('touchmove', holdScroll);
      window.removeEventListener('pointermove', move);
      window.removeEventListener('pointerup', end);
      window.removeEventListener('pointercancel', end);
    };
  }, [isEnabled, pull, release]);

  return (
    <View ref={area} style={style}>
      {children}
    </View>
  );
}) satisfies ComponentType<PullGestureProps>;
