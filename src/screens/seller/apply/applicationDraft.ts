import { Draft } from '../../../utils/drafts/Draft';
import type { FirstStep } from './firstStep';
import type { SecondStep } from './secondStep';

/** Both steps of an application keep their fields together. One that mends a refused one is another. */
export const applicationDraft = (rejected?: { apply_id?: number | string }) =>
  new Draft<{ first: FirstStep; second?: SecondStep }>(`stall ${rejected?.apply_id ?? 'new'}`);
