import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { PageName } from '@/components/page/PageName';
import * as Theme from '@/components/theme/Theme';

interface Props {
  postText?: string;
  /** Nothing can be sent yet. */
  disabled?: boolean;
  onCancel: () => unknown;
  onPost: () => unknown;
}

export const NewsPostHeader = ({ postText = '发布', disabled, onCancel, onPost }: Props) => (
  <View style={styles.bar}>
    <PageName>{`${postText}分销圈`}</PageName>
    <PressArea onPress={onCancel} style={styles.button}>
      <Text style={styles.cancel}>取消</Text>
    </PressArea>
    <PressArea disabled={disabled} aria-disabled={disabled} onPress={onPost} style={styles.button}>
      <Text style={[styles.post, disabled && styles.disabled]}>{postText}</Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  bar: {
    height: 44 + Theme.TOP_OFFSET,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: Theme.TOP_OFFSET,
    borderBottomWidth: 1,
    borderBottomColor: Theme.color_gray,
    backgroundColor: Theme.color_background,
  },
  button: { justifyContent: 'center', paddingHorizontal: 16 },
  cancel: { fontSize: 16, lineHeight: 22, color: Theme.color_default_font },
  post: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: Theme.color_theme },
  disabled: { color: Theme.color_default_font },
});
