import { useEffect, useRef, useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { plainField } from '@/components/form/plainField';
import { Alert } from '@/components/overlay/Alert';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';

/** The keyboard opens after the animation of the dialog. */
const FOCUS_DELAY = 250;

/** Pasted numbers may contain blanks and hyphens. */
export const cleanNumber = (text: string): string => text.replaceAll(/[^0-9a-z]/gi, '');

const ReturnExpressInput = ({ text, onChange }: { text: string; onChange: (text: string) => void }) => {
  const [typed, setTyped] = useState(text);
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);
  const change = (next: string): void => {
    setTyped(cleanNumber(next));
    onChange(cleanNumber(next));
  };
  return (
    <TextInput
      ref={field}
      autoCapitalize="characters"
      autoCorrect={false}
      aria-label="物流单号"
      placeholder="填写或粘贴物流单号到这"
      placeholderTextColor={Theme.color_default_font}
      value={typed}
      onChangeText={change}
      style={styles.field}
    />
  );
};

interface Options {
  title?: string;
  confirmText?: string;
  /** Allows an empty number, which can be added later. */
  isOptional?: boolean;
  /** A number that was typed before and couldn't be sent. */
  unsent?: string;
  /** Lets the caller keep what was typed when the dialog is closed. */
  onType?: (expressNo: string) => void;
}

/** A dialog for the waybill number of the returned parcel. */
export const promptExpressNo = (
  current: string,
  onConfirm: (expressNo: string) => unknown,
  { title = current ? '修改物流单号' : '填写物流单号', confirmText, isOptional, unsent, onType }: Options = {},
): void => {
  let expressNo = unsent ?? current;
  const change = (text: string): void => {
    expressNo = text;
    onType?.(text);
  };
  Alert.alert({
    keyboardAvoid: true,
    label: title,
    content: (
      <View style={styles.content}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <ReturnExpressInput text={expressNo} onChange={change} />
      </View>
    ),
    cancelText: '取消',
    confirmText: confirmText ?? (current ? '确定修改' : '确定'),
    onConfirm: () => (expressNo || isOptional ? onConfirm(expressNo) : Toast.info('请填写物流单号')),
  });
};

const styles = Theme.createStyle({
  content: { width: '100%', padding: 18 },
  title: { ...Theme.commonStyles.top_view_title_bold, marginBottom: 12, textAlign: 'center' },
  field: {
    ...plainField,
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 8,
    fontSize: 14,
    color: Theme.color_theme_darker,
    backgroundColor: Theme.color_background_gray,
  },
});
