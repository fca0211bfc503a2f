import { Linking, Text } from 'react-native';
import { Toast } from '@/components/overlay/Toast';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { clipboard } from '@/platform/clipboard';
import type { CloudDisk } from '../GoodsPage';

const copyAndOpen = async ({ link, password }: CloudDisk): Promise<void> => {
  try {
    await clipboard.setText(`${link} 密码${password}`);
    Toast.show('已复制网盘地址');
    if (/^https?:/i.test(link) && (await Linking.canOpenURL(link))) await Linking.openURL(link);
  } catch (error) {
    console.log('网盘打开失败', error);
  }
};

/** The folder where the stall keeps the goods' pictures. */
export const CloudDiskBlock = ({ link, password }: CloudDisk) => (
  <PressArea role="link" onPress={() => copyAndOpen({ link, password })} style={styles.block}>
    <Text style={styles.text}>网盘地址:</Text>
    <Text style={[styles.text, styles.link]}>{link}</Text>
    {Boolean(password) && <Text style={styles.text}>网盘密码: {password}</Text>}
  </PressArea>
);

const styles = Theme.createStyle({
  block: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 12, backgroundColor: Theme.color_background },
  text: { ...Theme.commonStyles.info_text, lineHeight: 22, textAlign: 'center' },
  link: { color: Theme.color_system_btn },
});
