import { useState, type Ref } from 'react';
import { Text, TextInput, View } from 'react-native';
import { plainField } from '@/components/form/plainField';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { useAnnouncement } from '@/platform/announce';
import { chooseDay } from '@/utils/date/chooseDay';
import type { OrderField } from './fields';
import { SmsButton } from './SmsButton';

interface Props {
  field: OrderField;
  value: string;
  error?: string;
  onChangeText: (text: string) => void;
  onBlur: () => void;
  ref?: Ref<View>;
}

const A_YEAR = 365;

/** One field of the order form, with its error where it stands. */
export const FactoryOrderField = ({ field, value, error, onChangeText, onBlur, ref }: Props) => {
  const { title, subTitle, isRequired, isDate, hasSmsButton, lines, clean, input } = field;
  const [isFocused, setFocused] = useState(false);
  const openDatePicker = (): void =>
    chooseDay(title, { day: value, from: 0, to: A_YEAR, onChosen: (day) => onChangeText(day) });

  useAnnouncement(error);

  const isEmpty = value === '';
  return (
    <View ref={ref} style={styles.field}>
      <Text style={styles.title}>
        {isRequired && <Text style={styles.star}>* </Text>}
        {title}
        {subTitle && <Text style={styles.subTitle}> {subTitle}</Text>}
      </Text>
      <View style={[styles.line, isFocused && styles.focusedLine, Boolean(error) && styles.faultLine]}>
        {isDate ? (
          <PressArea aria-label={`${title} ${value || '请选择'}`} onPress={openDatePicker} style={styles.date}>
            <Text style={[styles.text, isEmpty && styles.placeholder]}>{value || '请选择'}</Text>
          </PressArea>
        ) : (
          <TextInput
            aria-label={title}
            placeholder="请输入"
            placeholderTextColor={Theme.color_default_font}
            underlineColorAndroid="transparent"
            maxLength={100}
            {...input}
            multiline={Boolean(lines)}
            // An iPhone scrolls the page to a field only if the field doesn't scroll itself.
            scrollEnabled={!lines}
            value={value}
            onChangeText={(text) => onChangeText(clean ? clean(text) : text)}
            onFocus={() => setFocused(true)}
            onBlur={() => {
              setFocused(false);
              onBlur();
            }}
            style={[styles.text, styles.input, lines ? { ...styles.long, minHeight: 22 * lines + 8 } : undefined]}
          />
        )}
        {!isEmpty && !lines && (
          <PressArea
            keepsFocus
            aria-label={`清空${title}`}
            hitSlop={{ top: 8, bottom: 8, left: 4, right: 4 }}
            onPress={() => onChangeText('')}
            style={styles.clear}
          >
            <ZIcon type={GLYPHS.clear} size={16} color={Theme.alpha(Theme.color_default_font, 0.6)} />
          </PressArea>
        )}
        {isDate && <ZIcon type={GLYPHS.right} size={12} color={Theme.color_secondary} />}
        {hasSmsButton && <SmsButton phone={value} />}
      </View>
      {Boolean(error) && (
        <Text role="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  field: { flex: 1, marginTop: 14 },
  title: { fontSize: 13, lineHeight: 18, color: Theme.color_base },
  star: { fontWeight: '700', color: Theme.color_hightlight },
  subTitle: { fontSize: 11, color: Theme.color_secondary },
  line: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Theme.color_gray,
  },
  focusedLine: { borderBottomColor: Theme.color_base_ },
  faultLine: { borderBottomColor: Theme.color_hightlight },
  text: { flex: 1, fontSize: 15, lineHeight: 22, color: Theme.color_theme_darker },
  input: { minWidth: 0, height: 36, ...plainField },
  long: { height: 'auto', paddingTop: 8, textAlignVertical: 'top' },
  placeholder: { color: Theme.color_default_font },
  date: { flex: 1, height: 36, flexDirection: 'row', alignItems: 'center' },
  clear: { paddingHorizontal: 4 },
  error: { marginTop: 4, fontSize: 12, lineHeight: 16, color: Theme.color_hightlight },
});
