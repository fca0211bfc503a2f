import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { NotificationMessage } from '@/framework/api/records/notice';

interface Props {
  notice: NotificationMessage;
  onPress: () => unknown;
}

/** One notice, with a dot while it is unread. */
export const NotificationMessageItem = ({ notice, onPress }: Props) => {
  const { status, title, time, app_content } = notice;
  return (
    <PressArea onPress={onPress} style={styles.row}>
      <View style={styles.line}>
        {!status && <View aria-label="未读" role="img" style={styles.dot} />}
        <Text numberOfLines={Theme.nameLines} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.time}>{time?.slice(5, 16)}</Text>
      </View>
      <Text numberOfLines={2} style={styles.content}>
        {app_content}
      </Text>
    </PressArea>
  );
};

const styles = Theme.createStyle({
  row: {
    padding: 16,
    paddingTop: 12,
    backgroundColor: Theme.color_background,
    borderBottomWidth: Theme.border_width_sm,
    borderBottomColor: Theme.color_line,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, marginRight: 6, borderRadius: 4, backgroundColor: Theme.color_text_main },
  title: {
    flex: 1,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_theme_darker,
  },
  time: { marginLeft: 8, fontSize: 12, lineHeight: 18, color: Theme.color_default_font },
  content: { marginTop: 4, fontSize: 13, lineHeight: 20, color: Theme.color_secondary },
});
