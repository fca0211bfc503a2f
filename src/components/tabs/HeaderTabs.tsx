import * as Theme from '../theme/Theme';
import { TabRow } from './TabRow';
import { useTabs } from './TabSet';

/** Between the header's buttons. */
const ROOM = Theme.SCREEN_WIDTH - 2 * Math.min(56, 0.2 * Theme.SCREEN_WIDTH);

/** Names of four large characters would run into one another. */
const TIGHT = 76;

interface Props {
  tabWidth: number;
  /** On a dark ground the tabs that aren't chosen step back. */
  isOnDark?: boolean;
}

/** The tabs of a page in its header, white on a coloured ground. */
export const HeaderTabs = ({ tabWidth, isOnDark }: Props) => {
  const width = Math.min(tabWidth, ROOM / useTabs().tabs.length);
  const tight = width < TIGHT && styles.tight;
  return (
    <TabRow
      style={styles.row}
      contentContainerStyle={styles.tabs}
      itemStyle={[styles.tab, { width }]}
      itemTextStyle={[styles.label, isOnDark && styles.dimmed, tight]}
      itemActiveTextStyle={[styles.active, tight]}
      activeBarWrapperStyle={styles.barPlace}
      activeBarStyle={styles.bar}
    />
  );
};

const styles = Theme.createStyle({
  row: { width: ROOM, alignSelf: 'center' },
  tabs: { minWidth: '100%', justifyContent: 'center', paddingHorizontal: 0 },
  tab: { height: 44, paddingHorizontal: 0 },
  label: { fontSize: 16, lineHeight: 24, color: Theme.color_background },
  dimmed: { color: Theme.alpha(Theme.color_background, 0.7) },
  active: { fontSize: Theme.SCREEN_WIDTH < 360 ? 16 : 18, fontWeight: '700', color: Theme.color_background },
  tight: { fontSize: 14 },
  barPlace: { bottom: 4 },
  bar: { width: 24, height: 4, backgroundColor: Theme.color_background },
});
