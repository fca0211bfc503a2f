import { settings } from '@/framework/config/settings';
import { siteAddress } from '@/utils/links/platformSites';
import { BrowsedPage } from './parts/BrowsedPage';

/** A public site that tracks parcels. */
const TransportWebviewScreen = () => (
  <BrowsedPage title="物流查询" url={settings.expressSite || `${siteAddress('webHost')}/express`} />
);

export default TransportWebviewScreen;
