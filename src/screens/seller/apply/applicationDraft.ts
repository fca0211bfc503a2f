import { Draft } from '../../../utils/drafts/Draft';
import type { FirstStep } from './firstStep';
import type { SecondStep } from './secondStep';

/** One draft holds the fields of both steps. Correcting a rejected application has a draft of its own. */
export const applicationDraft = (rejected?: { apply_id?: number | string }) =>
  new Draft<{ first: FirstStep; second?: SecondStep }>(`stall ${rejected?.apply_id ?? 'new'}`);
