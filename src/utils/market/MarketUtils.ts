export { pageCtrl } from './pageCtrl';
export { SITE_ALL } from './SITE_ALL';
export { groupedSitesKey, updateSites } from './updateSites';
