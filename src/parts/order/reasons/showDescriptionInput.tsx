import { useEffect, useRef, useState } from 'react';
import { Text, TextInput } from 'react-native';
import { plainField } from '@/components/form/plainField';
import { PressArea } from '@/components/form/PressArea';
import { openSheet } from '@/components/overlay/openSheet';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';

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

const DescriptionInput = ({ close, ...options }: Options & { close: () => void }) => {
  const { desc = '', title, placeholder, onType, onChnage } = options;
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
      onBack={close}
      headerProps={{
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
  void openSheet(
    { modalKey: KEY, animationType: 'fade', label: options.title, contentWrapperStyle: { paddingBottom: 0 } },
    (close) => <DescriptionInput {...options} close={close} />,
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
