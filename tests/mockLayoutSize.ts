import { beforeEach, vi } from 'vitest';

/** Test windows measure nothing, and lists draw nothing without room: every element gets it, in each test of the file. */
export const mockLayoutSize = (width = 375, height = 812): void => {
  beforeEach(() => {
    vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(width);
    vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(height);
    vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 0, width, height));
  });
};
