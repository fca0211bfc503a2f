import type { ObserveVisibility } from './types';

/** The browser lays a page out for every step of a movement, seen or not. */
export const observeVisibility = ((node, onChange) => {
  if (!(node instanceof Element)) return () => undefined;
  const observer = new IntersectionObserver((entries) => onChange(entries.at(-1)?.isIntersecting === true));
  observer.observe(node);
  return () => observer.disconnect();
}) satisfies ObserveVisibility;
