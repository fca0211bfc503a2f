import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { openSheet } from '@/components/overlay/openSheet';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { clipboard } from '@/platform/clipboard';
import { getSupportLines, signedText, type SupportLine } from './supportLines';

const copy = async (lines: readonly SupportLine[]): Promise<void> => {
  Toast.loading('加载中', 10);
  try {
    await clipboard.setText(signedText(lines));
    Toast.info('信息已成功复制到剪贴板', 3);
  } catch {
    Toast.info('复制失败');
  }
};

const Panel = ({ lines, close }: { lines: readonly SupportLine[]; close: () => void }) => (
  <View style={styles.panel}>
    <PressArea onPress={() => copy(lines)} style={styles.copy}>
      <Text style={Theme.commonStyles.font_system_btn}>复制</Text>
    </PressArea>
    {lines.map(({ title, value }) => (
      <View key={title} style={styles.line}>
        <Text style={styles.title}>{title}</Text>
        <Text selectable style={styles.value}>
          {value}
        </Text>
      </View>
    ))}
    <PressArea onPress={close} style={styles.close}>
      <Text style={Theme.commonStyles.font_button_text}>关闭</Text>
    </PressArea>
  </View>
);

/** For support staff: the build and the servers that it uses. */
export const showSupportPanel = async (): Promise<void> => {
  const lines = await getSupportLines();
  await openSheet({ modalKey: 'DEBUG_INFO_MODAL', label: '版本信息' }, (close) => (
    <Panel lines={lines} close={close} />
  ));
};

const styles = Theme.createStyle({
  panel: {
    width: Theme.SCREEN_WIDTH,
    padding: 16,
    paddingBottom: 16 + Theme.BOTTOM_OFFSET,
    backgroundColor: Theme.alpha(Theme.color_background, 0.96),
  },
  copy: { alignSelf: 'flex-end', height: 44, paddingHorizontal: 8, justifyContent: 'center' },
  line: { flexDirection: 'row', paddingVertical: 8 },
  title: { ...Theme.commonStyles.font_base, width: 120, paddingRight: 16, textAlign: 'right' },
  value: { ...Theme.commonStyles.font_base, flex: 1 },
  close: { height: 48, marginTop: 12, alignItems: 'center', justifyContent: 'center' },
});
