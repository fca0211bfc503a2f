import { beforeEach, expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { groupedSitesKey, updateSites } from './updateSites';

const siteOf = (zdid: number) => ({ zdid, zd_name: '', zd_prefix: '', zd_desc: '' });
const provinces = [
  { province_id: '1', province_name: '广东', sites: [siteOf(42), siteOf(48)] },
  { province_id: '2', province_name: '湖南', sites: [siteOf(46)] },
];

const sandbox = startSandbox();

beforeEach(() => {
  sandbox.answer(apiMap.temporary.getAppCofig, () => ({ shopApplyBlockedSites: [46] }));
});

it('keeps the sites flat and by province, and marks those closed to new stalls', async () => {
  sandbox.answer(apiMap.site.getSiteList, () => provinces);
  const sites = await updateSites();
  expect(sites.map(({ zdid, forbit_seller_join }) => [zdid, forbit_seller_join])).toEqual([
    [42, false],
    [48, false],
    [46, true],
  ]);
  expect(Store.get(STATEKEYS.SITE_LIST)).toEqual(sites);
  expect(Store.get(groupedSitesKey())).toEqual(provinces);
});

it('says so when they can’t be had', async () => {
  const fail = vi.spyOn(Toast, 'fail').mockReturnValue();
  sandbox.answer(apiMap.site.getSiteList, refuse('站点维护中'));
  expect(await updateSites()).toEqual([]);
  expect(fail).toHaveBeenCalledWith('站点维护中');
});
