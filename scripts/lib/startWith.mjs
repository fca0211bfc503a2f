import { BaseSequencer } from 'vitest/node';

/** Vitest begins with the largest files: these are small but take long, and the others' workers would wait for them. */
export const startWith = (slow) =>
  class extends BaseSequencer {
    async sort(files) {
      const sorted = await super.sort(files);
      const isSlow = ({ moduleId }) => slow.test(moduleId);
      return [...sorted.filter(isSlow), ...sorted.filter((file) => !isSlow(file))];
    }
  };
