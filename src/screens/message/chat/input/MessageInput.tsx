import { Image, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { TextInput } from '@/components/form/TextInput';
import * as Theme from '@/components/theme/Theme';
import icon_blink from '@/components/vosk-img/icon_blink.png';
import icon_plus from '@/components/vosk-img/icon_plus.png';
import type { ActionBoarType } from './bottomSpace';

interface Props {
  text: string;
  onType: (text: string) => void;
  onFocus: () => void;
  onSend: () => void;
  onBoard: (board: ActionBoarType) => void;
}

/** The text field with the buttons that send the text or open a board. */
export const MessageInput = ({ text, onType, onFocus, onSend, onBoard }: Props) => (
  <View style={styles.line}>
    <View style={styles.field}>
      <TextInput
        aria-label="输入消息"
        value={text}
        onChangeText={onType}
        onFocus={onFocus}
        onSubmitEditing={onSend}
        submitBehavior="submit"
        returnKeyType="send"
        style={styles.input}
      />
      <PressArea aria-label="表情" onPress={() => onBoard('emoji')} style={styles.emoji}>
        <Image source={icon_blink} style={styles.icon} />
      </PressArea>
    </View>
    {text ? (
      <PressArea
        keepsFocus
        hitSlop={{ top: 6, bottom: 6 }}
        onPress={onSend}
        pressedOpacity={Theme.press.pill}
        pressedScale={Theme.press.pillScale}
        style={styles.send}
      >
        <Text style={styles.sendText}>发送</Text>
      </PressArea>
    ) : (
      <PressArea aria-label="更多功能" onPress={() => onBoard('toolbox')} style={styles.plus}>
        <Image source={icon_plus} style={styles.icon} />
      </PressArea>
    )}
  </View>
);

export const LINE_HEIGHT = 60;

const styles = Theme.createStyle({
  line: { height: LINE_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingLeft: 12 },
  field: {
    flex: 1,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 20,
    backgroundColor: Theme.color_background_gray,
  },
  input: { flex: 1, height: 40, paddingLeft: 16, fontSize: 14 },
  emoji: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  plus: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  send: {
    height: 32,
    marginHorizontal: 12,
    paddingHorizontal: 14,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: Theme.color_theme,
  },
  sendText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: Theme.color_background },
});
