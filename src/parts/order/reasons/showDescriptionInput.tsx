import { useEffect, useRef, useState } from 'react';
import { Text, TextInput } from 'react-native';
import { plainField } from '../../../components/form/plainField';
import { PressArea } from '../../../components/form/PressArea';
import { modalHide, modalShow } from '../../../components/overlay/modalShow';
import { Screen } from '../../../components/page/Screen';
import * as Theme from '../../../components/theme/Theme';

interface Options {
  desc?: string;
  title?: string;
  placeholder?: string;
  onType?: (text: string) => void;
  /** Once the text is confirmed. */
  onChnage?: (text: string) => void;
}

const KEY = 'desc_input_modal';
const MOST = 100;
/** Milliseconds until the page has slid in: opening the keyboard earlier would push it. */
const FOCUS_DELAY = 250;

const close = (): void => modalHide(KEY);

const DescriptionInput = ({ desc = '', title, placeholder, onType, onChnage }: Options) => {
  const [text, setText] = useState(desc);
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);
  const type = (typed: string): void => {
    setText(typed);
    onType?.(typed);
  };
  const confirm = (): void => {
    onChnage?.(text);
    close();
  };
  return (
    <Screen
      headerTitle={title}
      headerProps={{
        stopNavigateBack: true,
        onBackPress: close,
        headerRight: (
          <PressArea hitSlop={12} onPress={confirm}>
            <Text style={Theme.commonStyles.font_default_highlight}>确定</Text>
          </PressArea>
        ),
      }}
      style={styles.page}
    >
      <TextInput
        ref={field}
        multiline
        maxLength={MOST}
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={Theme.color_default_font}
        value={text}
        onChangeText={type}
        style={[plainField, styles.field]}
      />
      <Text style={styles.count}>{`${text.length}/${MOST}`}</Text>
    </Screen>
  );
};

/** Opens a separate page for entering a longer text. */
export const showDescriptionInput = (options: Options): void =>
  modalShow(
    {
      modalKey: KEY,
      animationType: 'fade',
      label: options.title,
      contentWrapperStyle: { paddingBottom: 0 },
      onRequestClose: close,
    },
    <DescriptionInput {...options} />,
  );

const styles = Theme.createStyle({
  page: { height: Theme.SCREEN_HEIGHT, backgroundColor: Theme.color_background },
  field: {
    flex: 1,
    padding: 16,
    textAlignVertical: 'top',
    fontSize: 14,
    lineHeight: 20,
    color: Theme.color_theme_darker,
  },
  count: { ...Theme.commonStyles.font_tip_sm, alignSelf: 'flex-end', padding: 16 },
});
