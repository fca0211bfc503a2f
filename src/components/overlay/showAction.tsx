import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';
import { answerOnce } from './answerOnce';
import { modalShow } from './modalShow';
import { defaultKey, type BtnProps } from './ModalWrapper';

/** The sheet is closing already, so a failed action is only logged. */
const run = async (onPress?: () => unknown): Promise<void> => {
  try {
    await onPress?.();
  } catch (error) {
    console.log(error);
  }
};

/** A sheet with a row for each choice and "取消" below them. */
export const showAction = (
  title = '',
  subtitle = '',
  buttons: readonly BtnProps[] = [],
  modalKey = defaultKey,
  onGone?: () => void,
): void => {
  const answer = answerOnce(modalKey);
  modalShow(
    { modalKey, animationType: 'slide', useRNModal: false, maskClosable: true, label: title || subtitle, onGone },
    <View style={styles.gap}>
      <View style={styles.sheet}>
        {(title !== '' || subtitle !== '') && (
          <View style={styles.header}>
            {title !== '' && <Text style={styles.title}>{title}</Text>}
            {subtitle !== '' && <Text style={styles.subtitle}>{subtitle}</Text>}
          </View>
        )}
        <ScrollView style={styles.choices} bounces={false}>
          {buttons.map(({ text, onPress, style }, index) => (
            <PressArea key={`${index} ${text}`} style={styles.row} onPress={() => answer(() => run(onPress))}>
              <Text style={[styles.choice, style]}>{text}</Text>
            </PressArea>
          ))}
        </ScrollView>
        <PressArea style={styles.row} onPress={() => answer()}>
          <Text style={styles.cancel}>取消</Text>
        </PressArea>
      </View>
    </View>,
  );
};

const styles = Theme.createStyle({
  gap: { width: Theme.SCREEN_WIDTH, padding: 8 },
  sheet: { width: '100%', borderRadius: 8, backgroundColor: Theme.color_background, overflow: 'hidden' },
  header: { minHeight: 40, marginVertical: 12, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 14, lineHeight: 20, color: Theme.color_base_, textAlign: 'center' },
  subtitle: { fontSize: 12, lineHeight: 20, color: Theme.color_secondary, textAlign: 'center' },
  choices: { flexGrow: 0, maxHeight: Theme.SCREEN_HEIGHT * 0.6 },
  row: {
    minHeight: 44,
    width: '100%',
    paddingVertical: 10,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: Theme.color_line,
  },
  choice: { fontSize: 16, lineHeight: 22, color: '#1890FF', textAlign: 'center' },
  cancel: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: Theme.color_base_ },
});
