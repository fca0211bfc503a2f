import type { ObserveVisibility } from './types';

/** The browser lays out every animation frame, also of what is off-screen. */
export const observeVisibility = ((node, onChange) => {
  if (!(node instanceof Element)) return () => undefined;
  const observer = new IntersectionObserver((entries) => onChange(entries.at(-1)?.isIntersecting === true));
  observer.observe(node);
  return () => observer.disconnect();
}) satisfies ObserveVisibility;
