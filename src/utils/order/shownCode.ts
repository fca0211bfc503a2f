import type { OrderRecord } from '@/framework/api/records/order';
import type { Site } from '@/framework/api/records/site';

/** An order's code as its buyer sees it, with the short name of its site in front. Either may be missing. */
export const shownCode = ({ code }: Pick<OrderRecord, 'code'>, site?: Pick<Site, 'zd_prefix'>): string =>
  (site?.zd_prefix ?? '').toUpperCase() + (code ?? '');
