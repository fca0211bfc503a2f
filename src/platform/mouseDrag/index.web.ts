import type { EnableMouseDrag } from './types';

/** From this distance on a press is a drag, and the click at its end is ignored. */
const DRAG_START = 6;

export const enableMouseDrag = ((target) => {
  if (!(target instanceof HTMLElement)) return () => undefined;
  const node = target;
  let startX: number | undefined;
  let startScroll = 0;
  let isDragging = false;

  const down = (event: PointerEvent): void => {
    const isOfSlider = event.target instanceof Element && event.target.closest('[role="slider"]');
    if (event.pointerType !== 'mouse' || event.button !== 0 || isOfSlider) return;
    startX = event.clientX;
    startScroll = node.scrollLeft;
  };
  const move = (event: PointerEvent): void => {
    if (startX === undefined) return;
    isDragging ||= Math.abs(event.clientX - startX) > DRAG_START;
    if (!isDragging) return;
    node.style.scrollSnapType = 'none';
    node.scrollLeft = startScroll + startX - event.clientX;
  };
  const up = (): void => {
    if (isDragging) {
      const page = Math.round(
        (node.scrollLeft + Math.sign(node.scrollLeft - startScroll) * node.clientWidth * 0.3) / node.clientWidth,
      );
      node.scrollTo({ left: page * node.clientWidth, behavior: 'smooth' });
      setTimeout(() => {
        isDragging = false;
        node.style.scrollSnapType = '';
      }, 300);
    }
    startX = undefined;
  };
  const click = (event: MouseEvent): void => {
    if (isDragging) event.stopPropagation();
  };
  const stopGhost = (event: Event): void => event.preventDefault();

  node.addEventListener('pointerdown', down);
  window.addEventListener('pointermove', move);
  window.addEventListener('pointerup', up);
  node.addEventListener('click', click, true);
  node.addEventListener('dragstart', stopGhost);
  return () => {
    node.removeEventListener('pointerdown', down);
    window.removeEventListener('pointermove', move);
    window.removeEventListener('pointerup', up);
    node.removeEventListener('click', click, true);
    node.removeEventListener('dragstart', stopGhost);
  };
}) satisfies EnableMouseDrag;
