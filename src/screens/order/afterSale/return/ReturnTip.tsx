import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { ReturnNoticeEntry } from '@/framework/api/records/afterSale';
import { Navigator } from '@/framework/navigation/Navigator';

const USUAL =
  '代发提醒您：退货前请务必询问档口是否可退货，避免代发帮您去退货时档口不给退，造成您支付多余费用。并确保贴纸完整，否则不给予退货。不建议拒收处理，可在派送前联系代发追回快递，拒收件退货由于快递公司整理退回件给代发时效不保，需耐心等待。';

/** The notice of the team's site about returns, or a general one. */
export const ReturnTip = ({ notice }: { notice?: ReturnNoticeEntry }) => {
  const { message, url } = notice ?? {};
  return (
    <PressArea disabled={!url} onPress={() => url && Navigator.to('ROUTES_VOSK_WEBVIEW', { url })} style={styles.strip}>
      <ZIcon type={GLYPHS.info} size={14} color={Theme.color_tips} style={styles.icon} />
      <Text style={styles.words}>{message || USUAL}</Text>
      {Boolean(url) && <ZIcon type={GLYPHS.right} size={12} color={Theme.color_tips} />}
    </PressArea>
  );
};

const styles = Theme.createStyle({
  strip: {
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    flexDirection: 'row',
    backgroundColor: Theme.color_tip_bg,
  },
  icon: { marginTop: 2 },
  words: { flex: 1, marginLeft: 8, fontSize: 12, lineHeight: 18, color: Theme.color_tips },
});
