import { View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { menuHeader } from '@/components/header/menuHeader';
import { ImageExtra } from '@/components/image/ImageExtra';
import { CommonHeader } from '@/components/page/CommonHeader';
import { TabRow } from '@/components/tabs/TabRow';
import { useTabs } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import icon_video_entry from '@/components/vosk-img/icon_video_entry.png';
import { Navigator } from '@/framework/navigation/Navigator';

/** The top of the Market tab. A site with stalls of one kind needs no tabs. */
export const MarketHeader = () => {
  const { tabs } = useTabs();
  return (
    <View style={styles.header}>
      <CommonHeader
        untransparent
        title="逛市场"
        titleStyle={styles.title}
        headerBackButton={
          <PressArea aria-label="视频" onPress={() => Navigator.to('ROUTES_VIDEO_MAIN_SCREEN')} style={styles.videos}>
            <ImageExtra source={icon_video_entry} style={styles.videoIcon} />
          </PressArea>
        }
        {...menuHeader}
      />
      {tabs.length > 1 && (
        <TabRow
          contentContainerStyle={styles.tabs}
          itemStyle={[styles.tab, { width: Theme.SCREEN_WIDTH / tabs.length }]}
          itemTextStyle={styles.label}
          itemActiveTextStyle={styles.activeLabel}
        />
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  header: { backgroundColor: Theme.color_background },
  title: { fontWeight: '700' },
  videos: {
    position: 'absolute',
    top: Theme.TOP_OFFSET,
    left: 0,
    // With enlarged text the title's area begins here, too.
    zIndex: 1,
    height: 44,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  videoIcon: { width: 20, height: 20 },
  tabs: { paddingHorizontal: 0 },
  tab: { height: 44, paddingHorizontal: 0, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 15, color: Theme.color_base },
  activeLabel: { fontSize: 18, fontWeight: '700', color: Theme.color_theme_darker },
});
