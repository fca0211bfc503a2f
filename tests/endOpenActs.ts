import { act } from 'react';
import { vi } from 'vitest';

const ended = act(async () => undefined);
await ended;

/**
 * A test that runs out of time inside `act` leaves React waiting for its end, and nothing is drawn in any later test.
 * Waiting once more for an act that was outermost ends all that are open.
 */
export const endOpenActs = async (): Promise<void> => {
  const grumbling = vi.spyOn(console, 'error').mockReturnValue();
  await ended;
  grumbling.mockRestore();
};
