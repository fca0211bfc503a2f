import { Text, View } from 'react-native';
import { PlaceholderButton } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { SHOULD_CHECK_VIDEO_COMPATIBLE } from '@/utils/video/VideoUtils';
import { GONE } from './findPlaybackError';

interface Props {
  reason: string;
  onReset: () => void;
  onNext?: () => void;
  onPlayCompatible: () => void;
}

/** Says why a video doesn't play, and offers a retry or the next video. */
export const PlaybackError = ({ reason, onReset, onNext, onPlayCompatible }: Props) => {
  const isOnMobileData = useStored(STATEKEYS.IS_CELLULAR_NETWORK) === true;
  const isGone = reason === GONE;
  return (
    <View style={styles.panel}>
      <Text role="alert" style={styles.words}>
        加载失败 - {reason}
      </Text>
      {!isGone && <PlaceholderButton onPress={onReset}>重新加载</PlaceholderButton>}
      {isGone && onNext && <PlaceholderButton onPress={onNext}>看下一个</PlaceholderButton>}
      {SHOULD_CHECK_VIDEO_COMPATIBLE && <PlaceholderButton onPress={onPlayCompatible}>兼容模式播放</PlaceholderButton>}
      {isOnMobileData && !isGone && (
        <Text style={styles.note}>正在使用移动网络，可能因网络环境导致视频加载播放失败</Text>
      )}
      {SHOULD_CHECK_VIDEO_COMPATIBLE && (
        <Text style={styles.note}>加载视频失败，已切换至兼容模式，可以在个人设置中关闭兼容模式</Text>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  panel: {
    ...Theme.absoluteFillObject,
    paddingHorizontal: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000',
  },
  words: { ...Theme.commonStyles.white_text, marginBottom: 8, textAlign: 'center' },
  note: { ...Theme.commonStyles.desc_text_white, marginTop: 8, textAlign: 'center', opacity: 0.7 },
});
