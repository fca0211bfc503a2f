import { settings } from '../../framework/config/settings';
import { siteAddress } from '../../utils/links/platformSites';
import { PlainPage } from './parts/PlainPage';

/** A public site that tracks parcels. */
const TransportWebviewScreen = () => (
  <PlainPage title="物流查询" url={settings.expressSite || `${siteAddress('webHost')}/express`} />
);

export default TransportWebviewScreen;
