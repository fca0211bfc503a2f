import { useState } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { TextInput } from '@/components/form/TextInput';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import type { AnalysedAddress } from '@/framework/api/records/address';
import { toastFailure } from '@/utils/common/toastFailure';
import { analyseAddress } from './analyseAddress';

const MAX_LENGTH = 200;
/** On such screens the hint fits only in a smaller font. */
const isNarrow = Theme.SCREEN_WIDTH < 360;

/** Fills in the form from a text that was copied from a chat. */
export const PasteRow = ({ onRecognise }: { onRecognise: (address: AnalysedAddress) => void }) => {
  const [text, setText] = useState('');
  const change = (next: string): void => {
    if (next.length > MAX_LENGTH) Toast.info('长度超过200字限制');
    else setText(next);
  };
  const recognise = async (): Promise<void> => {
    if (!text.trim()) return;
    try {
      onRecognise(await analyseAddress(text));
    } catch (error) {
      toastFailure(error, '地址解析失败');
    }
  };
  return (
    <View style={styles.row}>
      <TextInput
        value={text}
        placeholder="复制姓名手机号地址在这，帮您自动填写"
        returnKeyType="done"
        clearButtonMode="always"
        onChangeText={change}
        style={styles.input}
      />
      <PressArea hitSlop={6} onPress={recognise} style={styles.button}>
        <Text style={styles.name}>自动识别</Text>
      </PressArea>
    </View>
  );
};

const styles = Theme.createStyle({
  row: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  input: { flex: 1, height: 44, marginRight: 8, fontSize: isNarrow ? 11 : 13 },
  button: {
    width: isNarrow ? 64 : 72,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.alpha(Theme.color_default_font, 0.45),
  },
  name: { fontSize: 13, lineHeight: 18, fontWeight: Theme.text_weight_medium, color: Theme.color_base_ },
});
