import type { KeptPresses, SetViewDefaults } from './types';

export const setViewDefaults = (() => undefined) satisfies SetViewDefaults;

export const keptPresses: KeptPresses = {};
