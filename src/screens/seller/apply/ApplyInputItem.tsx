import type { ReactNode, Ref } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { TextInput, type TextInputProps } from '@/components/form/TextInput';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { useAnnouncement } from '@/platform/announce';
import type { ApplyField } from './ApplyField';

interface FrameProps {
  title: ReactNode;
  isWrong?: boolean;
  ref?: Ref<View>;
  children: ReactNode;
}

/** The frame of a field, with a small title above its value. */
const FieldFrame = ({ title, isWrong, ref, children }: FrameProps) => (
  <View ref={ref} style={[styles.frame, isWrong && styles.wrongFrame]}>
    <Text role={isWrong ? 'alert' : undefined} style={[styles.title, isWrong && styles.wrong]}>
      {title}
    </Text>
    {children}
  </View>
);

interface ApplyInputItemProps extends Pick<TextInputProps, 'onChangeText' | 'onFocus'> {
  field: ApplyField;
  value: string;
  /** Shown in place of the title. */
  errMsg?: string;
  ref?: Ref<View>;
}

export const ApplyInputItem = ({ field, value, errMsg, ref, ...handlers }: ApplyInputItemProps) => {
  const { title, isRequired, maxLength = 100, keyboardType = 'default' } = field;
  useAnnouncement(errMsg);
  return (
    <FieldFrame
      ref={ref}
      isWrong={Boolean(errMsg)}
      title={
        errMsg || (
          <>
            {isRequired && <Text style={styles.wrong}>*</Text>}
            {title}
          </>
        )
      }
    >
      <TextInput
        {...handlers}
        aria-label={title}
        placeholder={`请填写${title}`}
        clearButtonMode="always"
        maxLength={maxLength}
        keyboardType={keyboardType}
        value={value}
        style={styles.input}
      />
    </FieldFrame>
  );
};

interface ApplySelectItemProps {
  title: string;
  value: string;
  placeholder: string;
  onPress: () => unknown;
}

/** A field whose value is chosen on a sheet. */
export const ApplySelectItem = ({ title, value, placeholder, onPress }: ApplySelectItemProps) => (
  <PressArea aria-label={`${title} ${value || placeholder}`} onPress={onPress}>
    <FieldFrame title={title}>
      <View style={styles.choice}>
        <Text style={[styles.value, value === '' && styles.placeholder]}>{value || placeholder}</Text>
        <ZIcon type={GLYPHS.right} size={14} color={Theme.color_secondary} />
      </View>
    </FieldFrame>
  </PressArea>
);

const styles = Theme.createStyle({
  frame: {
    marginHorizontal: 16,
    paddingTop: 10,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderBottomColor: Theme.color_gray,
  },
  wrongFrame: { borderBottomColor: Theme.color_hightlight },
  title: { fontSize: 13, lineHeight: 18, color: Theme.color_secondary },
  wrong: { color: Theme.color_hightlight },
  input: { height: 40, marginVertical: -5, fontSize: 15, color: Theme.color_theme_darker },
  choice: { minHeight: 30, flexDirection: 'row', alignItems: 'center' },
  value: { flex: 1, marginRight: 8, fontSize: 15, lineHeight: 20, color: Theme.color_theme_darker },
  placeholder: { color: Theme.color_default_font },
});
