import type { CommonHeaderProps } from '../../../components/page/CommonHeader';
import { settingBackHandler } from '../login/leaveLogin';

/** For a header whose back button passes over the steps that are done. */
export const toSecurityMenu: CommonHeaderProps = {
  stopNavigateBack: true,
  onBackPress: () => settingBackHandler(),
};
