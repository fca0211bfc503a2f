import * as Theme from '../theme/Theme';
import { TabRow } from './TabRow';
import { useTabs } from './TabSet';

/** The width between the header's buttons. */
const ROOM = Theme.SCREEN_WIDTH - 2 * Math.min(56, 0.2 * Theme.SCREEN_WIDTH);

/** Below this width, names of four large characters would touch each other. */
const TIGHT = 76;

/** A font size with which the longest name fits. */
const tightSize = (width: number, names: readonly string[]): number =>
  Math.max(10, Math.min(14, Math.floor(width / Math.max(...names.map(({ length }) => length)))));

interface Props {
  tabWidth: number;
  /** On a dark background, tabs that aren't selected are dimmed. */
  isOnDark?: boolean;
}

/** The tabs of a page in its header, white on a coloured background. */
export const HeaderTabs = ({ tabWidth, isOnDark }: Props) => {
  const { tabs } = useTabs();
  const width = Math.min(tabWidth, ROOM / tabs.length);
  const tight = width < TIGHT && {
    fontSize: tightSize(
      width,
      tabs.map(({ label }) => label),
    ),
  };
  return (
    <TabRow
      style={styles.row}
      contentContainerStyle={styles.tabs}
      itemStyle={[styles.tab, { width }]}
      itemTextStyle={[styles.label, isOnDark && styles.dimmed, tight]}
      itemActiveTextStyle={[styles.active, isOnDark && styles.activeOnDark, tight]}
      activeBarWrapperStyle={styles.barPlace}
      activeBarStyle={[styles.bar, isOnDark && styles.thinBar]}
    />
  );
};

const styles = Theme.createStyle({
  row: { width: ROOM, alignSelf: 'center' },
  tabs: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 0 },
  tab: { height: 44, paddingHorizontal: 0 },
  label: { fontSize: 16, lineHeight: 24, color: Theme.color_background },
  dimmed: { color: Theme.alpha(Theme.color_background, 0.7) },
  active: { fontSize: Theme.SCREEN_WIDTH < 360 ? 16 : 18, fontWeight: '700', color: Theme.color_background },
  activeOnDark: { fontSize: 16 },
  barPlace: { bottom: 4 },
  bar: { width: 24, height: 4, backgroundColor: Theme.color_background },
  thinBar: { height: 2 },
});
