import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { HorizontalScroll } from '@/components/list/HorizontalScroll';
import { PageName } from '@/components/page/PageName';
import * as Theme from '@/components/theme/Theme';
import icon_video_entry from '@/components/vosk-img/icon_video_entry.png';
import { Navigator } from '@/framework/navigation/Navigator';
import type { HomeTab } from '@/utils/home/pageCtrl';
import { tabList } from './homeTabs';
import { siteAttribute, UEventClickNav } from './UEventClickNav';

interface Props {
  tabKey: HomeTab;
  /** The search bar of the page has left the screen. */
  showSearchBtn: boolean;
  onPress: (tab: HomeTab) => void;
}

const openVideos = async (): Promise<void> => {
  Navigator.to('ROUTES_VIDEO_MAIN_SCREEN');
  await Navigator.checkTransition();
  await UEventClickNav('click_video', siteAttribute());
};

const openSearch = (): void => Navigator.to('ROUTES_SEARCH_ENTRY', { type: 'goods' });

interface ItemProps {
  name: string;
  active: boolean;
  onPress: () => void;
}

const HomeTabItem = ({ name, active, onPress }: ItemProps) => (
  <PressArea role="tab" aria-selected={active} onPress={onPress} style={styles.tab}>
    <Text style={[styles.label, active && styles.activeLabel]}>{name}</Text>
    {active && <View style={styles.underline} />}
  </PressArea>
);

/** The top of the Home tab: its pages, the videos, the search and the menu. */
export const HomeTabHeader = ({ tabKey, showSearchBtn, onPress }: Props) => (
  <View style={styles.header}>
    <PageName>首页</PageName>
    <HorizontalScroll
      role="tablist"
      style={[styles.tabs, Theme.isEnlarged && (showSearchBtn ? styles.beforeSearch : styles.beforeMenu)]}
      contentContainerStyle={styles.tabRow}
    >
      {tabList.map(({ type, name }) => (
        <HomeTabItem key={type} name={name} active={type === tabKey} onPress={() => onPress(type)} />
      ))}
    </HorizontalScroll>
    <PressArea aria-label="视频" onPress={openVideos} style={styles.videos}>
      <ImageExtra source={icon_video_entry} placeholderColor="transparent" style={styles.videoIcon} />
    </PressArea>
    <View style={styles.right}>
      {showSearchBtn && (
        <PressArea aria-label="搜索" onPress={openSearch} style={styles.search}>
          <ZIcon type={GLYPHS.search} size={20} color={Theme.color_base_} />
        </PressArea>
      )}
      <ExtraButton type="more" iconColor={Theme.color_base_} />
    </View>
  </View>
);

/** On narrow phones the names stand closer, clear of the two buttons at the right. */
const TAB_PADDING = Math.min(14, Math.max(2, (Theme.SCREEN_WIDTH - 282) / 6));

const styles = Theme.createStyle({
  header: {
    height: 44 + Theme.TOP_OFFSET,
    paddingTop: Theme.TOP_OFFSET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: Theme.color_background,
  },
  tabs: { ...Theme.absoluteFillObject, top: Theme.TOP_OFFSET },
  tabRow: { flexGrow: 1, justifyContent: 'center' },
  // The tab names scroll in the space between the buttons.
  beforeMenu: { left: 40, right: 44 },
  beforeSearch: { left: 40, right: 88 },
  tab: { height: 44, minWidth: 44, paddingHorizontal: TAB_PADDING, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 16, lineHeight: 22, color: Theme.color_default_font },
  activeLabel: { fontSize: 17, fontWeight: '700', color: Theme.color_theme_darker },
  underline: {
    position: 'absolute',
    bottom: 6,
    width: 28,
    height: 2,
    borderRadius: 1,
    backgroundColor: Theme.color_options_text,
  },
  videos: { width: Theme.smallerIfEnlarged(52), height: 44, alignItems: 'center', justifyContent: 'center' },
  videoIcon: { width: 20, height: 20 },
  right: { flexDirection: 'row', alignItems: 'center' },
  search: { height: 44, width: 44, alignItems: 'center', justifyContent: 'center' },
});
