import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { Alert } from '@/components/overlay/Alert';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import type { AppLink } from '@/framework/api/records/dictionary';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { clipboard } from '@/platform/clipboard';
import { openApp } from '@/utils/links/openApp';

const PACE = 1500;
const TIMES = 3;

let timer: ReturnType<typeof setInterval> | undefined;

/** WangXin clears the clipboard when it starts: copies the id again a few times. */
const copyAgain = (id: string): void => {
  clearInterval(timer);
  let count = 0;
  timer = setInterval(() => {
    if (count === TIMES) return clearInterval(timer);
    count += 1;
    void clipboard.setText(id);
    return undefined;
  }, PACE);
};

const open = async (link?: AppLink): Promise<void> => {
  Alert.close();
  if (link?.name) await openApp(link);
};

const Choice = ({ text, onPress }: { text: string; onPress: () => unknown }) => (
  <PressArea onPress={onPress} style={styles.choice}>
    <Text style={Theme.commonStyles.font_system_btn}>{text}</Text>
  </PressArea>
);

/** Copies a Wangwang id and offers the two apps in which it can be looked up. */
export const showAlternativeAppAlertContent = async (id: string): Promise<void> => {
  if (!id) return Toast.info('缺少旺旺号', 1, null, false);
  try {
    await clipboard.setText(id);
  } catch (error) {
    console.log('旺旺号未复制', error);
    return Toast.fail('复制旺信号失败', 1, null, false);
  }
  const { QianNiu, WangXin } = Store.get(STATEKEYS.DICTIONARY_LINKS) ?? {};
  return Alert.alert({
    cancelText: '取消',
    label: '已复制旺旺号',
    content: (
      <View>
        <Text style={styles.title}>已复制旺旺号</Text>
        <Choice text="前往千牛" onPress={() => open(QianNiu)} />
        <Choice
          text="前往旺信"
          onPress={() => {
            copyAgain(id);
            return open(WangXin);
          }}
        />
      </View>
    ),
  });
};

const styles = Theme.createStyle({
  title: { ...Theme.commonStyles.top_view_title_bold, paddingVertical: 16, textAlign: 'center' },
  choice: { ...Theme.borderStyle.border_shallow_top, height: 48, alignItems: 'center', justifyContent: 'center' },
});
