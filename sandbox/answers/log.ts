import type { Answers } from './answer';

export const log: Answers<'log'> = {
  push: (_world, { message }) => {
    console.error('[app]', message);
  },
};
