import { Toggle } from '@/components/form/Toggle';
import { Modal } from '@/components/overlay/Modal';
import { Toast } from '@/components/overlay/Toast';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { SettingListItem } from '@/parts/settings/SettingListItem';
import { deviceInfo } from '@/platform/device';

const AUTO_PLAY = 'WiFi环境下自动播放视频';
const COMPATIBLE = '开启视频兼容模式';

const enableCompatible = (): void => {
  Store.update(STATEKEYS.VIDEO_PLAY_COMPATIBLE, true);
  Toast.info('已开启兼容模式播放视频', 1);
};

/** The switch stays off until people have confirmed. */
const changeCompatible = (isOn: boolean): void => {
  if (!isOn) Store.update(STATEKEYS.VIDEO_PLAY_COMPATIBLE, false);
  else
    Modal.alert('', '开启兼容播放后，所有视频会以兼容的形式播放，仅推荐低性能的设备开启，是否确定开启', [
      { text: '取消' },
      { text: '确定', onPress: enableCompatible },
    ]);
};

/** How videos play. */
export const VideoRows = () => {
  const playAuto = useStored(STATEKEYS.PLAY_VIDEO_AUTO_IN_WIFI) ?? true;
  const isCompatible = useStored(STATEKEYS.VIDEO_PLAY_COMPATIBLE) ?? false;
  const changeAuto = (isOn: boolean): void => Store.update(STATEKEYS.PLAY_VIDEO_AUTO_IN_WIFI, isOn);
  return (
    <>
      <SettingListItem
        title={AUTO_PLAY}
        touchable={false}
        extraIcon={<Toggle label={AUTO_PLAY} isOn={playAuto} onChange={changeAuto} />}
      />
      {deviceInfo.os === 'android' && (
        <SettingListItem
          title={COMPATIBLE}
          touchable={false}
          extraIcon={<Toggle label={COMPATIBLE} isOn={isCompatible} onChange={changeCompatible} />}
        />
      )}
    </>
  );
};
