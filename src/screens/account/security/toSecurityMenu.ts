import type { CommonHeaderProps } from '../../../components/page/CommonHeader';
import { settingBackHandler } from '../login/exitLogin';

/** Header props: the back button skips the completed steps. */
export const toSecurityMenu: CommonHeaderProps = {
  stopNavigateBack: true,
  onBackPress: () => settingBackHandler(),
};
