import { NOT_SHOW } from '../../components/guide/guidance';
import { checkUpdate } from '../../components/update/checkUpdate';

/** What a start may show over the tabs, one after the other. The first that was shown ends it. */
export const showStartUpPopups = async (): Promise<void> => {
  if ((await checkUpdate()) !== NOT_SHOW) return;
};
