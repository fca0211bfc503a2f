import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { siteAddress } from '@/utils/links/platformSites';

/** The help article about the fees of dropship teams. */
const FEES = '/wap/faq/detail?id=202001070901588222';

/** Explains that the team decides how much is refunded. */
export const RefundFeeNote = () => (
  <PressArea
    role="link"
    onPress={() => Navigator.to('ROUTES_VOSK_WEBVIEW', { url: siteAddress('newsHost') + FEES })}
    style={styles.strip}
  >
    <ZIcon type={GLYPHS.info} size={14} color={Theme.color_tips} />
    <Text style={styles.note}>应退总额以代发实际退还总额为准</Text>
    <Text style={styles.link}>代发收费标准</Text>
    <ZIcon type={GLYPHS.right} size={12} color={Theme.color_tips} marginLeft={4} />
  </PressArea>
);

const styles = Theme.createStyle({
  strip: {
    minHeight: 36,
    paddingHorizontal: 16,
    paddingVertical: 6,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    backgroundColor: Theme.color_tip_bg,
  },
  note: {
    flex: 1,
    flexBasis: 110,
    marginHorizontal: 8,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.color_tips,
  },
  link: { fontSize: 12, lineHeight: 18, fontWeight: '600', color: Theme.color_tips },
});
