import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';
import { answerOnce } from './answerOnce';
import { modalShow } from './modalShow';
import { defaultKey, type BtnProps } from './ModalWrapper';

type Buttons = readonly (BtnProps | null | undefined | false)[];

/**
 * A dialog with any number of buttons; more than two are shown in a column. A press beside it closes it, which only
 * `onGone` reports.
 */
export const modalAlert = (
  title = '',
  message = '',
  buttons: Buttons = [],
  modalKey = defaultKey,
  onGone?: () => void,
): void => {
  const given = buttons.filter((button) => Boolean(button)) as BtnProps[];
  const answer = answerOnce(modalKey);
  const isColumn = given.length > 2;
  modalShow(
    {
      modalKey,
      animationType: 'fade',
      useRNModal: false,
      maskClosable: true,
      role: 'alertdialog',
      label: title || message,
      onGone,
    },
    <View style={styles.dialog}>
      <View style={styles.words}>
        {title !== '' && <Text style={styles.title}>{title}</Text>}
        {message !== '' && (
          <ScrollView style={styles.scroll} showsVerticalScrollIndicator={false}>
            <Text style={[styles.message, title === '' && styles.onlyMessage]}>{message}</Text>
          </ScrollView>
        )}
      </View>
      <View style={!isColumn && styles.row}>
        {given.map(({ text, onPress, style }, index) => (
          <PressArea
            key={`${index} ${text}`}
            style={[styles.button, !isColumn && styles.inRow, !isColumn && index > 0 && styles.second]}
            onPress={() => answer(onPress)}
          >
            <Text style={[isColumn ? styles.blue : index > 0 ? styles.red : styles.ink, style]}>{text}</Text>
          </PressArea>
        ))}
      </View>
    </View>,
  );
};

/** The same text style as in `Alert`. */
const label = { fontSize: 16, lineHeight: 22, fontWeight: Theme.text_weight_medium, textAlign: 'center' } as const;

const styles = Theme.createStyle({
  dialog: {
    width: Theme.SCREEN_WIDTH * 0.75,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
    ...Theme.depth.overlay,
  },
  words: {
    minHeight: 102,
    maxHeight: 284,
    paddingHorizontal: 16,
    paddingVertical: 24,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  title: {
    marginBottom: 16,
    fontSize: 18,
    lineHeight: 24,
    fontWeight: Theme.text_weight_medium,
    color: '#000000',
    textAlign: 'center',
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  message: { fontSize: 14, lineHeight: 26, color: '#333333' },
  onlyMessage: { fontSize: 16, textAlign: 'center' },
  row: { flexDirection: 'row' },
  button: {
    minHeight: 48,
    paddingVertical: 8,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: Theme.color_line,
  },
  inRow: { flex: 1 },
  second: { borderLeftWidth: 1, borderLeftColor: Theme.color_line },
  ink: { ...label, color: '#333333' },
  red: { ...label, color: '#E1261B' },
  blue: { fontSize: 16, color: '#1890FF', textAlign: 'center' },
});
