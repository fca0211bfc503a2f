import { Image, Text, View } from 'react-native';
import { NumberBubble } from '@/components/badge/NumberBubble';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import { SwipeToDelete } from '@/components/list/SwipeToDelete';
import * as Theme from '@/components/theme/Theme';
import default_avatar from '@/components/vosk-img/default_avatar.png';
import icon_tick from '@/components/vosk-img/icon_tick.png';
import type { MsgCaption } from '@/framework/api/records/notice';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import { isChat } from '@/utils/im/chatCaptions';
import { defaultMenuImage, isCounted, MENU_IMG_MAP } from './messageKinds';

interface Props {
  caption: MsgCaption;
  onPress: () => unknown;
  onDelete: () => unknown;
}

const tagColors: Readonly<Record<string, string>> = {
  [NoticeMsgType.seller_consult]: '#E33333',
  [NoticeMsgType.buyer_consult]: '#F4AE32',
};

/** A chat shows the first character of the stall's name, a kind of notices its picture. */
const MessageIcon = ({ caption }: { caption: MsgCaption }) => {
  const { msg_type: type, icon, extra_text: tag } = caption;
  if (isChat(caption) && tag) {
    return (
      <View style={[styles.circle, styles.logo]}>
        <Text style={styles.letter}>{icon}</Text>
      </View>
    );
  }
  const picture = MENU_IMG_MAP[type];
  const others = isChat(caption) ? default_avatar : defaultMenuImage;
  return (
    <View>
      {!picture && icon ? (
        <ImageExtra url={icon} resizeMode="cover" style={styles.circle} />
      ) : (
        <Image source={picture ?? others} style={styles.circle} />
      )}
      {type === NoticeMsgType.customer_service && <Image source={icon_tick} style={styles.tick} />}
    </View>
  );
};

const MessageTexts = ({ caption }: { caption: MsgCaption }) => {
  const { msg_type: type, text, extra_text: tag, last_news_time: time, last_news_content: news } = caption;
  const { unread_count: unread } = caption;
  return (
    <View style={styles.texts}>
      <View style={[styles.line, styles.head]}>
        <Text numberOfLines={1} style={styles.name}>
          {text}
        </Text>
        {isChat(caption) && Boolean(tag) && (
          <Text style={[styles.tag, { color: tagColors[type], borderColor: tagColors[type] }]}>{tag}</Text>
        )}
        <Text style={styles.date}>{time?.split(' ')[0]}</Text>
      </View>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.news}>
          {news || '暂无最新消息'}
        </Text>
        {Boolean(unread) && isCounted(type) && <NumberBubble count={unread} style={styles.bubble} />}
      </View>
    </View>
  );
};

/** An entry of the message centre: notices of one kind, or a chat, which can be deleted. */
export const MessageRow = ({ caption, onPress, onDelete }: Props) => {
  const row = (
    <PressArea onPress={onPress} style={styles.row}>
      <View style={styles.icon}>
        <MessageIcon caption={caption} />
      </View>
      <MessageTexts caption={caption} />
    </PressArea>
  );
  if (!isChat(caption)) return row;
  return (
    <SwipeToDelete rowKey={caption.conversation?.conversationID ?? ''} onDelete={onDelete}>
      {row}
    </SwipeToDelete>
  );
};

const styles = Theme.createStyle({
  row: { minHeight: 72, flexDirection: 'row', backgroundColor: Theme.color_background },
  icon: { width: Theme.smallerIfEnlarged(68), minHeight: 72, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 40, height: 40, borderRadius: 20 },
  logo: { borderWidth: 1, borderColor: Theme.color_gray, alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: 20, lineHeight: 26, fontWeight: '600', color: Theme.color_theme_darker },
  tick: { position: 'absolute', right: -2, bottom: -2, width: 14, height: 14 },
  texts: {
    flex: 1,
    justifyContent: 'center',
    paddingRight: 16,
    borderBottomWidth: Theme.border_width_sm,
    borderBottomColor: Theme.color_line,
  },
  line: { minHeight: 24, flexDirection: 'row', alignItems: 'center' },
  /** Wraps: on narrow screens the tag and the date go below the name. */
  head: { flexWrap: Theme.rowWrap },
  name: {
    flexShrink: 1,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_theme_darker,
  },
  tag: {
    flexShrink: 0,
    marginLeft: 6,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 2,
    fontSize: 10,
    lineHeight: 14,
  },
  date: {
    flexShrink: 0,
    marginLeft: 'auto',
    paddingLeft: 8,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.color_default_font,
  },
  news: { flex: 1, fontSize: 13, lineHeight: 20, color: Theme.color_secondary },
  bubble: { marginLeft: 8 },
});
