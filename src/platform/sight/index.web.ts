import type { WatchSight } from './types';

/** The browser lays a page out for every step of a movement, seen or not. */
export const watchSight = ((node, tell) => {
  if (!(node instanceof Element)) return () => undefined;
  const observer = new IntersectionObserver((entries) => tell(entries.at(-1)?.isIntersecting === true));
  observer.observe(node);
  return () => observer.disconnect();
}) satisfies WatchSight;
