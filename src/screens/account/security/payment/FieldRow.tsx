import type { ReactNode, Ref } from 'react';
import { Text, TextInput, View, type TextInputProps } from 'react-native';
import { plainField } from '@/components/form/plainField';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Modal } from '@/components/overlay/Modal';
import * as Theme from '@/components/theme/Theme';

interface Props extends TextInputProps {
  ref?: Ref<TextInput>;
  label: string;
  /** What is wrong with the value. */
  error?: string;
  /** Stands at the right end. */
  extra?: ReactNode;
}

/** A labelled field with a mark for its error. */
export const FieldRow = ({ label, error, extra, ...input }: Props) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <TextInput
      placeholderTextColor={Theme.color_default_font}
      underlineColorAndroid="transparent"
      aria-label={label}
      {...input}
      style={[styles.input, Boolean(error) && styles.wrong]}
    />
    {Boolean(error) && (
      <ZIcon
        type={GLYPHS.warning}
        label={error}
        size={18}
        color={Theme.color_theme}
        onPress={() => Modal.alert('', error, [{ text: '知道了' }])}
        wrapperStyle={styles.mark}
      />
    )}
    {extra}
  </View>
);

const styles = Theme.createStyle({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    flexWrap: Theme.rowWrap,
    alignItems: 'center',
    marginLeft: 16,
    paddingRight: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: Theme.color_line,
  },
  // Above its field, where both have no room in a line.
  label: {
    ...(Theme.isEnlarged ? { width: '100%', paddingTop: 8 } : { width: 104 }),
    fontSize: 16,
    lineHeight: 22,
    color: Theme.color_base_,
  },
  input: {
    flex: 1,
    flexBasis: Theme.isEnlarged ? 60 : 0,
    minWidth: 0,
    height: 44,
    ...plainField,
    fontSize: 16,
    color: Theme.color_theme_darker,
  },
  wrong: { color: Theme.color_theme },
  mark: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
