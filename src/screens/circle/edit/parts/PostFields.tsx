import { Text, TextInput, View, type TextInputProps } from 'react-native';
import { plainField } from '@/components/form/plainField';
import * as Theme from '@/components/theme/Theme';
import type { PostForm } from '../post/PostSubject';

interface Props {
  form: PostForm;
  isItemNoTyped: boolean;
  isPriceTyped: boolean;
  onChange: (change: Partial<PostForm>) => void;
}

interface LineProps extends Pick<TextInputProps, 'keyboardType' | 'maxLength'> {
  name: string;
  value: string;
  isTyped: boolean;
  onChangeText: (text: string) => void;
}

const MAX_TITLE_LENGTH = 255;

const Line = ({ name, value, isTyped, ...input }: LineProps) => (
  <View style={styles.line}>
    <Text style={styles.name}>{name}</Text>
    {isTyped ? (
      <TextInput
        aria-label={name}
        placeholder="请输入"
        placeholderTextColor={Theme.color_default_font}
        underlineColorAndroid="transparent"
        value={value}
        {...input}
        style={[styles.value, styles.input]}
      />
    ) : (
      <Text numberOfLines={1} style={styles.value}>
        {value}
      </Text>
    )}
  </View>
);

/** The text fields of a post. */
export const PostFields = ({ form: { title, itemNo, price }, isItemNoTyped, isPriceTyped, onChange }: Props) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Text style={styles.name}>标题</Text>
      <Text style={styles.count}>{`${title.length}/${MAX_TITLE_LENGTH - title.length}`}</Text>
    </View>
    <TextInput
      aria-label="标题"
      placeholder="请输入（如：货号、标题、颜色、尺寸）"
      placeholderTextColor={Theme.color_default_font}
      underlineColorAndroid="transparent"
      multiline
      scrollEnabled={false}
      maxLength={MAX_TITLE_LENGTH}
      value={title}
      onChangeText={(text) => onChange({ title: text })}
      style={styles.title}
    />
    <Line
      name="货号"
      value={itemNo}
      isTyped={isItemNoTyped}
      maxLength={100}
      onChangeText={(text) => onChange({ itemNo: text })}
    />
    <Line
      name="价格（元）"
      value={price}
      isTyped={isPriceTyped}
      keyboardType="numeric"
      maxLength={15}
      onChangeText={(text) => onChange({ price: text })}
    />
  </View>
);

const styles = Theme.createStyle({
  section: { paddingHorizontal: 16, borderBottomWidth: 8, borderColor: Theme.color_background_gray },
  head: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { fontSize: 15, lineHeight: 22, color: Theme.color_theme_darker },
  count: { fontSize: 12, lineHeight: 16, color: Theme.color_default_font },
  title: {
    minHeight: 42,
    marginBottom: 12,
    ...plainField,
    fontSize: 14,
    lineHeight: 21,
    textAlignVertical: 'top',
    color: Theme.color_theme_darker,
    // For the browser: on phones the field grows by itself.
    ...({ fieldSizing: 'content' } as object),
  },
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 0.5,
    borderTopColor: Theme.color_line,
  },
  value: {
    flex: 1,
    minWidth: 0,
    marginLeft: 16,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'right',
    color: Theme.color_theme_darker,
  },
  input: { height: 48, ...plainField },
});
