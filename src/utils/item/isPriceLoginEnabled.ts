import { isInAppConfig } from '@/framework/config/isInAppConfig';

export interface PriceLoginLimit {
  isLimitLogin: boolean;
  message: string;
}

/** Some sites show prices to signed-in users only. */
export const isPriceLoginEnabled = ({ zdid }: { zdid?: number }): PriceLoginLimit => ({
  isLimitLogin: isInAppConfig('siteLoginToSeePrice', zdid),
  message: '',
});
