import { defineConfig } from 'vitest/config';

/** Pictures of the built app's screens, for people's eyes. */
export default defineConfig({
  test: { include: ['tests/pictures/*.pictures.ts'], setupFiles: 'scripts/lib/fixedTime.mjs', testTimeout: 900_000 },
});
