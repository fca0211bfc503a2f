import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Alert } from '@/components/overlay/Alert';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { BarCode } from './BarCode';

const KEY = 'MODAL_PICK_CODE';

/** The code that buyers show when they pick up a package. */
export const PickCodeModal = {
  alert(code: string | undefined, hasToast = true): void {
    if (!code) {
      Alert.close(KEY);
      if (hasToast) Toast.info('未识别到提货码');
      return;
    }
    Alert.alert({ modalKey: KEY, label: '提货码', content: <Ticket code={code} />, isNotice: true });
  },
};

const Ticket = ({ code }: { code: string }) => (
  <View style={styles.ticket}>
    <Text role="heading" style={Theme.commonStyles.font_title_lg}>
      提货码
    </Text>
    <PressArea aria-label="关闭" onPress={() => Alert.close(KEY)} style={styles.close}>
      <ZIcon type={GLYPHS.close} size={16} color={Theme.color_base} />
    </PressArea>
    <View style={styles.code}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.figures}>
        {code}
      </Text>
    </View>
    <View style={styles.tear}>
      <View style={[styles.notch, styles.left]} />
      <View style={styles.dashes} />
      <View style={[styles.notch, styles.right]} />
    </View>
    <BarCode text={code} />
  </View>
);

const styles = Theme.createStyle({
  ticket: { width: '100%', alignItems: 'center', paddingVertical: 20 },
  close: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  code: {
    width: 200,
    height: 56,
    marginTop: 16,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: Theme.color_background_gray,
  },
  figures: { fontSize: 34, fontWeight: '700', color: Theme.color_theme_darker },
  tear: { width: '100%', height: 16, marginVertical: 16, justifyContent: 'center' },
  dashes: { marginHorizontal: 14, borderTopWidth: 1, borderStyle: 'dashed', borderColor: Theme.color_gray },
  notch: { position: 'absolute', width: 8, height: 16, backgroundColor: '#8A8B8E' },
  left: { left: 0, borderTopRightRadius: 8, borderBottomRightRadius: 8 },
  right: { right: 0, borderTopLeftRadius: 8, borderBottomLeftRadius: 8 },
});
