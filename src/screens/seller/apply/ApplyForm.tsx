import { useRef, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { FootButton } from '@/components/form/FootButton';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { monotonicNow } from '@/platform/monotonicClock';
import type { ApplyError, ApplyField } from './ApplyField';
import { ApplyInputItem } from './ApplyInputItem';

interface Props<Key extends string> {
  title: string;
  above: ReactNode;
  below?: ReactNode;
  fields: readonly ApplyField<Key>[];
  values: Readonly<Record<Key, string>>;
  fieldError?: ApplyError<Key>;
  onChange: (key: Key, text: string) => void;
  button: string;
  isComplete: boolean;
  onSubmit: () => unknown;
}

/** Keeps the edited field visible above the keyboard, with the line before it. */
const FIELD_SCROLL_MARGIN = 50;

/** One step of the application for a stall. */
export const ApplyForm = <Key extends string>(props: Props<Key>) => {
  const { title, above, below, fields, values, fieldError, onChange, button, isComplete, onSubmit } = props;
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const fieldViews = useRef<Partial<Record<Key, View | null>>>({});

  const scrollTo = (key: Key): void => {
    if (!content.current) return;
    fieldViews.current[key]?.measureLayout(content.current, (_x, y) =>
      scroller.current?.scrollTo({ y: Math.max(0, y - FIELD_SCROLL_MARGIN), animated: true }),
    );
  };

  return (
    <Screen headerTitle={title} headerProps={{ style: styles.header }} style={styles.page}>
      <ScrollView ref={scroller} showsVerticalScrollIndicator={false} style={styles.scroll}>
        <View ref={content} style={styles.content}>
          {above}
          {fields.map((field) => (
            <ApplyInputItem
              key={field.key}
              ref={(view) => void (fieldViews.current[field.key] = view)}
              field={field}
              value={values[field.key]}
              errMsg={fieldError?.key === field.key ? fieldError.text : undefined}
              onChangeText={(text) => onChange(field.key, field.clean ? field.clean(text) : text)}
              onFocus={() => scrollTo(field.key)}
            />
          ))}
          {below}
        </View>
      </ScrollView>
      <ApplyButton name={button} disabled={!isComplete} onPress={onSubmit} />
    </Screen>
  );
};

interface ButtonProps {
  name: string;
  disabled?: boolean;
  onPress: () => unknown;
}

/** Two taps within this many milliseconds are a double tap. */
const DOUBLE_TAP_TIME = 400;

let lastTap = 0;

/** The next screen has its button in the same position: a double tap would press that one, too. */
const isFirstTap = (): boolean => {
  const before = lastTap;
  lastTap = monotonicNow();
  return lastTap - before > DOUBLE_TAP_TIME;
};

/** The button at the foot of the application's screens. */
export const ApplyButton = ({ name, disabled, onPress }: ButtonProps) => (
  <FootButton text={name} disabled={disabled} onPress={() => (isFirstTap() ? onPress() : undefined)} />
);

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  header: Theme.borderStyle.border_bottom_shallow,
  scroll: { flex: 1 },
  content: { paddingTop: 8, paddingBottom: 24 },
});
