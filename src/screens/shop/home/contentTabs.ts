import { EShopContentTab } from '@/framework/config/enums/goods';
import type { StallKind } from './stallKind';

const { DESC, GOOD, NEW, CAT, CUSTOMER, STRENGTH_MERCHANT, STRENGTH_FACTORY } = EShopContentTab;

/** What a buyer swipes through. */
export type PageTab = typeof DESC | typeof GOOD | typeof NEW | typeof CAT;

export const CONTENT_TAB_MAP: Record<PageTab, string> = {
  [DESC]: '简介',
  [GOOD]: '宝贝',
  [NEW]: '上新',
  [CAT]: '分类',
};

/** Special stalls have their categories at the foot of the page. */
export const tabTypesOf = (kind: StallKind | undefined): readonly PageTab[] =>
  kind ? [DESC, GOOD, NEW] : [DESC, GOOD, NEW, CAT];

interface Extras {
  factoryId?: number;
  strengthPicture?: string;
  /** It isn't known yet which of the two the stall has. */
  isLoading?: boolean;
}

/** The tabs at the foot of a special stall's page; `undefined` reserves room for one that is still loading. */
export const bottomTabsOf = (
  kind: StallKind | undefined,
  { factoryId, strengthPicture, isLoading }: Extras,
): readonly (EShopContentTab | undefined)[] => {
  if (!kind) return [];
  if (isLoading) return [DESC, GOOD, undefined, CUSTOMER, CAT];
  if (factoryId) return [DESC, GOOD, STRENGTH_FACTORY, CUSTOMER, CAT];
  return strengthPicture ? [DESC, GOOD, STRENGTH_MERCHANT, CUSTOMER, CAT] : [DESC, GOOD, CUSTOMER, CAT];
};
