import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { TabRow } from '@/components/tabs/TabRow';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { siteAddress } from '@/utils/links/platformSites';

const openArticle = (): void =>
  Navigator.to('ROUTES_VOSK_WEBVIEW', {
    title: '积分兑换说明',
    url: `${siteAddress('newsHost')}/wap/faq/detail?id=202011130911283359`,
  });

/** The kinds of offers, with links to the rules and to the stall's own adverts. */
export const ExchangeTabs = ({ onMyAds }: { onMyAds: () => void }) => (
  <View style={styles.row}>
    <TabRow
      style={styles.tabs}
      contentContainerStyle={styles.content}
      itemStyle={styles.tab}
      itemTextStyle={styles.label}
      itemActiveTextStyle={styles.active}
      activeBarStyle={styles.underline}
      activeBarWrapperStyle={styles.underlinePlace}
    />
    <PressArea onPress={openArticle} style={styles.link}>
      <ZIcon type={GLYPHS.info} size={13} color={Theme.color_secondary} />
      <Text style={styles.about}>详细说明</Text>
    </PressArea>
    <PressArea onPress={onMyAds} style={[styles.link, styles.end]}>
      <Text style={styles.mine}>我的广告</Text>
      <ZIcon type={GLYPHS.right} size={10} color={Theme.color_secondary} />
    </PressArea>
  </View>
);

/** The row is as wide as a phone of 375. */
const isNarrow = Theme.SCREEN_WIDTH < 360;

const styles = Theme.createStyle({
  row: {
    flexDirection: 'row',
    flexWrap: Theme.rowWrap,
    alignItems: 'center',
    paddingHorizontal: isNarrow ? 8 : 16,
    borderBottomWidth: 1,
    borderBottomColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
  tabs: { width: 'auto', flexShrink: 0 },
  content: { paddingHorizontal: 0 },
  tab: { height: 44, paddingHorizontal: 0, marginRight: isNarrow ? 10 : 18 },
  label: { fontSize: isNarrow ? 14 : 15, lineHeight: 22, color: Theme.color_base },
  active: { fontWeight: '700', color: Theme.color_theme_darker },
  underline: { width: 20 },
  underlinePlace: { bottom: 3 },
  link: { height: 44, flexDirection: 'row', alignItems: 'center' },
  about: { marginLeft: 4, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  end: { marginLeft: 'auto' },
  mine: { marginRight: 4, fontSize: 12, lineHeight: 18, color: Theme.color_base_ },
});
