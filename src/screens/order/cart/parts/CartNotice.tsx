import { useState } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';

const openAgreement = (): void => Navigator.to('ROUTES_HELP_CENTER', { nav: 'daifa_service_protocol' });

/** What buyers should know before they order, until they close it. */
export const CartNotice = () => {
  const [isClosed, setClosed] = useState(false);
  if (isClosed) return null;
  return (
    <View style={styles.bar}>
      <ZIcon type={GLYPHS.warning} size={16} color={Theme.color_tips} />
      <Text numberOfLines={2} style={styles.text}>
        下单前请阅读
        <Text role="link" onPress={openAgreement} style={styles.link}>
          《Tavo货源代发合作协议》
        </Text>
        并和档口确认是否有货！
      </Text>
      <PressArea
        aria-label="关闭提示"
        hitSlop={{ top: 10, bottom: 10 }}
        onPress={() => setClosed(true)}
        style={styles.close}
      >
        <ZIcon type={GLYPHS.close} size={12} color={Theme.color_tips} />
      </PressArea>
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    minHeight: 36,
    paddingLeft: 12,
    paddingVertical: 4,
    backgroundColor: Theme.color_tip_bg,
  },
  text: { flex: 1, marginLeft: 8, fontSize: 12, lineHeight: 18, color: Theme.color_tips },
  link: { color: Theme.color_system_btn },
  close: { width: 44, alignItems: 'center', justifyContent: 'center', paddingVertical: 6 },
});
