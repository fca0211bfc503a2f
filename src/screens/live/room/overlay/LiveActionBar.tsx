import { useState } from 'react';
import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import type { LiveRoom } from '@/framework/api/records/live';
import type { RoomChatView } from '../RoomChat';
import { BottomShade } from './BottomShade';
import { GoodsButton } from './GoodsButton';

interface Props extends Pick<RoomChatView, 'connection' | 'disableSendComment'> {
  liveDetail: LiveRoom;
  onTextInputFocus: () => void;
  onReconnect: () => void;
  onLike: () => void;
}

/** Buttons for the goods, a comment and a like. */
export const LiveActionBar = (props: Props) => {
  const { liveDetail, connection, disableSendComment, onTextInputFocus, onReconnect } = props;
  const [is_good, setGood] = useState(Boolean(liveDetail.is_good));

  const onLike = async (): Promise<void> => {
    if (is_good) return;
    setGood(true);
    try {
      await ApiClient.live.postLiveGood({ live_id: liveDetail.id });
      props.onLike();
    } catch (error) {
      console.log('点赞失败', error);
      setGood(false);
      Toast.fail('点赞失败，请重试', 1);
    }
  };

  const isLost = connection === 'lost';
  const words = disableSendComment ? '您已被禁言' : '跟主播聊点什么？';
  return (
    <BottomShade>
      {connection !== 'none' && (
        <>
          <GoodsButton room={liveDetail} />
          <PressArea
            disabled={disableSendComment && !isLost}
            onPress={isLost ? onReconnect : onTextInputFocus}
            style={styles.entry}
          >
            <Text numberOfLines={1} style={[styles.words, disableSendComment && !isLost && styles.banned]}>
              {isLost ? '评论已断开，点此重新连接' : words}
            </Text>
          </PressArea>
          <PressArea aria-label={is_good ? '已点赞' : '点赞'} onPress={onLike} style={styles.like}>
            <ZIcon
              type={is_good ? GLYPHS.liked : GLYPHS.like}
              size={24}
              color={is_good ? Theme.color_theme : Theme.color_background}
            />
          </PressArea>
        </>
      )}
    </BottomShade>
  );
};

const styles = Theme.createStyle({
  entry: {
    flex: 1,
    height: 40,
    marginLeft: 10,
    paddingHorizontal: 16,
    borderRadius: 20,
    justifyContent: 'center',
    backgroundColor: Theme.alpha(Theme.color_background, 0.2),
  },
  words: { ...Theme.commonStyles.white_text },
  banned: { opacity: 0.6 },
  like: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
