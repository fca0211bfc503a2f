import type { StoredShopApplication } from '@/framework/api/records/seller';
import { Draft } from '@/utils/drafts/Draft';
import { initialFirstStep, type FirstStep } from './firstStep';
import type { SecondStep } from './secondStep';

interface Application {
  first: FirstStep;
  second?: SecondStep;
}

/** Both steps write into one draft, and have from it what was filled in before. A rejected application has its own. */
export const applicationDraft = (rejected?: StoredShopApplication & { apply_id: number }) =>
  new Draft<Application>(`stall ${rejected?.apply_id ?? 'new'}`, { first: initialFirstStep(rejected) });
