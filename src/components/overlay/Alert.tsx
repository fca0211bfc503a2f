import type { ReactNode } from 'react';
import { ScrollView, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';
import { answerOnce } from './answerOnce';
import { modalHide, modalShow } from './modalShow';

const ALERT_KEY = 'ALERT_KEY';

type Answer = ReturnType<typeof answerOnce>;

export interface AlertOptions {
  modalKey?: string;
  title?: string;
  message?: string;
  /** The dialog's name for screen readers, if it has neither title nor message. */
  label?: string;
  /** Shown above title and message. */
  content?: ReactNode;
  cancelText?: string;
  confirmText?: string;
  cancelStyle?: StyleProp<TextStyle>;
  confirmStyle?: StyleProp<TextStyle>;
  messageStyle?: StyleProp<TextStyle>;
  onCancel?: () => unknown;
  onConfirm?: () => unknown;
  /** It only informs: the back button does what its one button does. */
  isNotice?: boolean;
  /** Called once when the dialog has closed, also without an answer: another one may take its place. */
  onGone?: () => void;
  keyboardAvoid?: boolean;
  forceBackgroundColor?: boolean;
}

/**
 * The back button works as the cancel button. If the only button has an action, the back button does nothing, except in
 * a notice.
 */
const backKeyHandler = ({ cancelText, confirmText, onCancel, onConfirm, isNotice }: AlertOptions, answer: Answer) => {
  if (cancelText) return () => answer(onCancel);
  return isNotice || (confirmText && !onConfirm) ? () => answer(onConfirm) : undefined;
};

/** The app's dialog. It doesn't close when the area beside it is pressed. */
export const Alert = {
  alert(options: AlertOptions): void {
    options.modalKey ||= ALERT_KEY;
    const { modalKey, keyboardAvoid, forceBackgroundColor, title, message, label, onGone } = options;
    const answer = answerOnce(modalKey);
    modalShow(
      {
        modalKey,
        animationType: 'fade',
        role: 'alertdialog',
        label: title || message || label,
        forceBackgroundColor: Boolean(forceBackgroundColor),
        keyboardVerticalOffset: keyboardAvoid ? 48 : 0,
        onRequestClose: backKeyHandler(options, answer),
        onGone,
      },
      <Dialog {...options} answer={answer} />,
    );
  },

  close: (key = ALERT_KEY): void => modalHide(key),
};

const Dialog = (props: AlertOptions & { answer: Answer }) => {
  const { title, message, cancelText, confirmText, answer } = props;
  return (
    <View style={styles.dialog}>
      {Boolean(props.content) && (
        <ScrollView style={styles.content} contentContainerStyle={styles.centred} bounces={false}>
          {props.content}
        </ScrollView>
      )}
      {Boolean(title || message) && (
        <ScrollView style={styles.scroll} contentContainerStyle={styles.words} bounces={false}>
          {Boolean(title) && <Text style={[styles.title, Boolean(message) && styles.aboveMessage]}>{title}</Text>}
          {Boolean(message) && <Text style={[styles.message, props.messageStyle]}>{message}</Text>}
        </ScrollView>
      )}
      {Boolean(cancelText || confirmText) && (
        <View style={styles.footer}>
          {Boolean(cancelText) && (
            <PressArea
              style={[styles.button, Boolean(confirmText) && styles.beforeOther]}
              onPress={() => answer(props.onCancel)}
            >
              <Text style={[styles.cancel, styles.label, props.cancelStyle]}>{cancelText}</Text>
            </PressArea>
          )}
          {Boolean(confirmText) && (
            <PressArea style={styles.button} onPress={() => answer(props.onConfirm)}>
              <Text style={[Theme.commonStyles.font_default_highlight, styles.label, props.confirmStyle]}>
                {confirmText}
              </Text>
            </PressArea>
          )}
        </View>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  dialog: {
    width: 280,
    maxWidth: Theme.WIDEST_DIALOG,
    // Its text scrolls, so that the buttons always stay visible.
    maxHeight: Theme.SCREEN_HEIGHT - 24 - Theme.TOP_OFFSET - Theme.BOTTOM_OFFSET,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
    alignItems: 'center',
    ...Theme.depth.overlay,
  },
  content: { width: '100%', flexGrow: 0 },
  centred: { alignItems: 'center' },
  scroll: { width: '100%', flexGrow: 0, maxHeight: Theme.SCREEN_HEIGHT * 0.6 },
  words: { paddingVertical: 24 },
  title: { ...Theme.commonStyles.top_view_title_bold, paddingHorizontal: 18, textAlign: 'center' },
  aboveMessage: { marginBottom: 12 },
  message: {
    ...Theme.commonStyles.font_base,
    paddingHorizontal: 18,
    lineHeight: 22,
    textAlign: 'center',
  },
  footer: { ...Theme.borderStyle.border_shallow_top, flexDirection: 'row', width: '100%', height: 48 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  beforeOther: Theme.borderStyle.border_shallow_right,
  label: { paddingHorizontal: 4, textAlign: 'center' },
  cancel: Theme.commonStyles.top_view_title_bold,
});
