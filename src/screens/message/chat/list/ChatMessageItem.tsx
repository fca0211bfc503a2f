import { memo } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { ChatMessage } from '@/utils/im/ChatMessage';
import { format } from '@/utils/date/format';
import { ChatAvatar } from './ChatAvatar';
import { ChatBubble } from './ChatBubble';

/** The other account of the chat, as its messages show it. */
export interface ChatPeer {
  account: string;
  name: string;
  isStall: boolean;
  /** What the stall offers. */
  tags: readonly string[];
}

interface Props {
  message: ChatMessage;
  peer: ChatPeer;
  onRetry: (message: ChatMessage) => void;
}

export const TimeDivider = ({ timestamp }: { timestamp: number }) => (
  <Text style={styles.time}>{format(timestamp, 'MM-dd hh:mm')}</Text>
);

const SendStatus = ({ message, onRetry }: Omit<Props, 'peer'>) => {
  if (message.state === 'sending')
    return <ActivityIndicator aria-label="发送中" size="small" color={Theme.color_secondary} style={styles.status} />;
  if (message.state !== 'failed') return null;
  return (
    <PressArea aria-label="未发出，重新发送" hitSlop={12} onPress={() => onRetry(message)} style={styles.status}>
      <ZIcon type={GLYPHS.failure} size={20} color={Theme.color_text_main} />
    </PressArea>
  );
};

/** One message with its sender; the user's own are at the right. */
export const ChatMessageItem = memo(function ChatMessageItem({ message, peer, onRetry }: Props) {
  const isSelf = message.fromUserId !== peer.account;
  return (
    <View style={[styles.row, isSelf && styles.ownRow]}>
      <ChatAvatar name={isSelf || !peer.isStall ? undefined : peer.name} />
      <View style={styles.content}>
        {!isSelf && (
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={styles.name}>
              {peer.name}
            </Text>
            {peer.tags.length > 0 && <Text style={styles.tags}>{` [${peer.tags.join(';')}]`}</Text>}
          </View>
        )}
        <ChatBubble message={message} isSelf={isSelf} />
      </View>
      <SendStatus message={message} onRetry={onRetry} />
    </View>
  );
});

const styles = Theme.createStyle({
  time: {
    paddingTop: 12,
    paddingBottom: 12,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: Theme.color_default_font,
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 12, paddingBottom: 20 },
  ownRow: { flexDirection: 'row-reverse' },
  content: { flexShrink: 1, marginHorizontal: 8, alignItems: 'flex-start' },
  nameLine: { maxWidth: '100%', flexDirection: 'row', flexWrap: Theme.rowWrap, marginBottom: 4 },
  name: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.color_default_font },
  tags: { flexShrink: 0, maxWidth: '100%', fontSize: 12, lineHeight: 18, color: Theme.color_system_btn },
  status: { width: 20, height: 36, alignItems: 'center', justifyContent: 'center' },
});
