/*
 * Supplies the settings an app starts with, one object per world, held by `area`. Most values are
 * fixed; the lists of sites and teams that the express carriers serve are computed from `sites`
 * when the module loads, so a site added to that table is served as well.
 */
import type { AppFeConfig } from '@/framework/api/records/appConfig';
import { asText } from '../answers/shapes/asText';
import { sites } from './sites';
import { area } from './World';

/**
 * Numbers joined by commas. Teams append 1 to 3 to their site's number: 42 gives 421, 422 and 423.
 */
const everySite = sites.map(({ zdid }) => zdid).join(',');
/** A site has three. */
const everyTeam = sites.flatMap(({ zdid }) => [1, 2, 3].map((place) => zdid * 10 + place)).join(',');

/** The switches that the platform sends every app at its start. */
export const remoteConfig = area((): AppFeConfig => ({
  version: '6.6.62',
  isCheck: false,
  isHttpsVerify: false,
  imgSearchVersion: 1,
  adpromoteSize: 20,
  adpromoteSizeForNews: 20,
  indexedSites: [42],
  freeShippingSites: [52],
  randomlyPagingSites: [48],
  omewareMarkets: [{ site: asText(48), mids: '4801,4802' }],
  siteLoginToSeePrice: [54],
  siteShowReturnRate: [42],
  shopApplyBlockedSites: [598],
  noQcSite: [],
  showShopDrive: [42001],
  selfPickUpRefundSites: [42, 52],
  selfPickUpReturnSites: [42],
  express: {
    expressVOSK: [
      { name: '中通', code: 'ZTO', isDefault: 1, supportSites: everySite, supportDaifaTeams: everyTeam },
      { name: '圆通', code: 'YTO', supportSites: everySite, supportDaifaTeams: everyTeam },
    ],
    expressForShop: [],
    userInfoKDN: { businessID: 'sandbox', apiKey: 'waybill-key' },
  },
  uploadSettingSupport: '101,103,108,109',
}));
