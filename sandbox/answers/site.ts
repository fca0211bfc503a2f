import type { SiteCategory } from '@/framework/api/records/site';
import { findTopCategory } from '../world/goods/categories';
import { provinces } from '../world/sites';
import { topCategoriesOf } from '../world/stalls/specialities';
import type { Answers } from './answer';

const everything: SiteCategory = { cid: '0', display_name: '全部' };

export const site: Answers<'site'> = {
  /** With a category only the sites that trade in it. */
  getSiteList: (_world, { cid }) => {
    const top = findTopCategory('cid', cid);
    return provinces
      .map((province) => ({
        ...province,
        sites: province.sites.filter(({ zdid }) => !top || topCategoriesOf(zdid).includes(top)),
      }))
      .filter(({ sites }) => sites.length > 0);
  },
  getSiteCategory: (_world, { site_id }) => [
    everything,
    ...topCategoriesOf(Number(site_id) || 0).map(({ cid, name }) => ({ cid: String(cid), display_name: name })),
  ],
};
