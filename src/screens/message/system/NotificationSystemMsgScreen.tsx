import { ScrollView, Text } from 'react-native';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';

/** Indents the first line by two characters, as Chinese letters do. */
const INDENT = '\u3000\u3000';

/** One notice in full. */
export default function NotificationSystemMsgScreen({ route }: ScreenProps<'ROUTES_NOTIFICATION_SYSTEM_MSG'>) {
  const { app_content, title } = route?.params ?? {};
  return (
    <Screen
      headerTitle={title || '系统消息'}
      headerProps={{ style: Theme.borderStyle.border_bottom_shallow }}
      style={styles.page}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Text style={styles.greeting}>亲爱的用户：</Text>
        <Text selectable style={styles.text}>
          {INDENT + (app_content ?? '')}
        </Text>
      </ScrollView>
    </Screen>
  );
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  content: { padding: 16, paddingTop: 0, paddingBottom: 16 + Theme.IPHONE_X_LANDSCOPE },
  greeting: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: 56,
    marginBottom: 16,
    fontSize: 16,
    lineHeight: 56,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_theme_darker,
  },
  text: { fontSize: 16, lineHeight: 28, color: Theme.color_base_ },
});
