import type { SetViewDefaults } from './types';

export const setViewDefaults = (() => undefined) satisfies SetViewDefaults;
