import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import icon_noorder from '@/components/vosk-img/icon_noorder.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { ApplyButton } from './ApplyForm';
import { ApplicationStatus } from './ApplicationStatus';

const goHome = (): Promise<void> => Navigator.backToTab('Home');

/** The application is under review. Going back leads home, not to the submitted forms. */
export default function UserCreateShopTipsScreen() {
  return (
    <Screen headerTitle="审核已提交" onBack={goHome} backKey="tips" style={styles.page}>
      <ApplicationStatus
        picture={icon_noorder}
        pictureStyle={styles.picture}
        title="入驻商家正在审核中"
        lines={[
          '预计在24小时内完成审核',
          '请保持手机畅通，Tavo网的工作人员会上门核实商家真实性，并与您签订合作协议。如您有任何疑问，请联系Tavo网客服。',
        ]}
      />
      <ApplyButton name="返回首页" onPress={goHome} />
    </Screen>
  );
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  picture: { width: 180, height: 140 },
});
