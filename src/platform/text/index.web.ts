import type { FixTextScale } from './types';

export const fixTextScale = (() => undefined) satisfies FixTextScale;
