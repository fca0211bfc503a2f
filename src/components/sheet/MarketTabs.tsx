import { Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';
import type { Level, MarketSelectArea } from './marketRows';

interface Props extends Partial<Record<Level, MarketSelectArea>> {
  focus: Level;
  isSiteFixed: boolean;
  onFocus: (level: Level) => void;
}

/** One tab per level that can be chosen already. */
export const MarketTabs = ({ site, market, floor, focus, isSiteFixed, onFocus }: Props) => {
  const tab = (level: Level, area?: MarketSelectArea) => {
    const isFixed = level === 'site' && isSiteFixed;
    const isFocused = focus === level;
    return (
      <PressArea
        role="tab"
        aria-selected={isFocused}
        disabled={isFixed}
        style={[styles.tab, isFocused && styles.focused]}
        onPress={() => onFocus(level)}
      >
        <Text numberOfLines={1} style={[styles.text, isFocused && styles.focusedText, isFixed && styles.fixedText]}>
          {area?.areaName ?? '请选择'}
        </Text>
      </PressArea>
    );
  };
  return (
    <View role="tablist" style={styles.row}>
      {tab('site', site)}
      {site && tab('market', market)}
      {market && tab('floor', floor)}
    </View>
  );
};

const styles = Theme.createStyle({
  row: { flexDirection: 'row', height: 40 },
  tab: {
    width: 100,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: Theme.color_background,
  },
  focused: { borderBottomColor: Theme.color_hightlight },
  text: { fontSize: 16, color: Theme.color_base_ },
  focusedText: { color: Theme.color_hightlight },
  fixedText: { color: '#999999' },
});
