import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import ph_order from '@/components/vosk-img/ph_order.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { ApplicationStatus, StatusButton } from './ApplicationStatus';

/** Why an application for a stall was rejected, with a button to correct it. */
export default function UserCreateShopFailureScreen() {
  const reason = useStored(STATEKEYS.USER_SHOP_FAILURE_REASON);
  return (
    <Screen headerTitle="审核不通过" style={styles.page}>
      <ApplicationStatus
        picture={ph_order}
        pictureStyle={styles.picture}
        title="入驻商家审核不通过"
        lines={[...(reason ? [`原因：${reason}`] : []), '请重新填写正确的资料信息；如有疑问，请联系Tavo网客服']}
        button={<StatusButton isMain name="重新填写资料" onPress={() => Navigator.to('ROUTES_USER_CREATE_SHOP')} />}
      />
    </Screen>
  );
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  picture: { width: 184, height: 176 },
});
