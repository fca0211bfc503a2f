import { memo, useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { afterInteractions } from '@/components/base/afterInteractions';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { Site } from '@/framework/api/records/site';
import type * as Tips from '@/parts/guidance/measuredTips';
import { getMenuList, type ChannelMenuEntry } from './channelMenu';
import { openChannel } from './openChannel';

/** The coach marks' code is loaded after the first interactions. */
const withTips = (register: (tips: typeof Tips) => void): void =>
  void afterInteractions()
    .then(() => import('@/parts/guidance/measuredTips'))
    .then(register, (error: unknown) => console.log('新手提示未加载', error));

const registerTip = (tip: ChannelMenuEntry['tip'], target: View | null): void => {
  if (tip) withTips((tips) => tips[tip](target));
};

const Entry = ({ entry, site }: { entry: ChannelMenuEntry; site: string }) => {
  const icon = useRef<View>(null);
  const { title, image, cornerMark, tip } = entry;
  useEffect(() => () => registerTip(tip, null), [tip]);
  return (
    <PressArea onPress={() => openChannel(entry, site)} style={styles.entry}>
      <View ref={icon} collapsable={false} onLayout={() => registerTip(tip, icon.current)}>
        <ImageExtra source={image} placeholderColor="transparent" style={styles.icon} />
        {cornerMark && (
          <View style={styles.mark}>
            <Text style={styles.markText}>{cornerMark}</Text>
          </View>
        )}
      </View>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </PressArea>
  );
};

/** The site's goods channels, hubs and lists. */
export const ChannelMenu = memo(function ChannelMenu({ site }: { site?: Site }) {
  return (
    <View style={styles.menu} onLayout={() => withTips((tips) => tips.onEntriesLayout())}>
      {getMenuList(site?.zdid ?? 0).map((entry) => (
        <Entry key={entry.title} entry={entry} site={site?.zd_name ?? ''} />
      ))}
    </View>
  );
});

const styles = Theme.createStyle({
  menu: {
    width: Theme.SCREEN_WIDTH,
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingTop: 12,
    paddingBottom: 2,
    backgroundColor: Theme.color_background,
  },
  entry: { width: '25%', minWidth: 56, height: 82, alignItems: 'center' },
  icon: { width: 48, height: 48 },
  title: { ...Theme.commonStyles.desc_text, marginTop: 6 },
  mark: {
    position: 'absolute',
    top: 3,
    right: -26,
    width: 32,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderBottomLeftRadius: 2,
    backgroundColor: '#FFD70D',
  },
  markText: { fontSize: 10, lineHeight: 14, fontWeight: '600', color: '#000000' },
});
