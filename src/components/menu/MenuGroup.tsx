import { Text, View } from 'react-native';
import type { SlideMenuType } from '@/framework/config/enums/pages';
import { NumberBubble } from '../badge/NumberBubble';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import { menuEntries, type MenuEntry } from './menuEntries';

interface Props {
  types: readonly SlideMenuType[];
  isLast: boolean;
  onPress: (entry: MenuEntry) => void;
}

const isAvailable = (entry: MenuEntry | undefined): entry is MenuEntry =>
  Boolean(entry && !(Theme.isIOS && entry.isApplet));

/** A group of menu entries, with a line below. */
export const MenuGroup = ({ types, isLast, onPress }: Props) => {
  if (types.length === 0) return null;
  return (
    <View style={[styles.group, !isLast && styles.line]}>
      {types
        .map((type) => menuEntries[type])
        .filter(isAvailable)
        .map((entry) => (
          <Entry key={entry.label} entry={entry} onPress={() => onPress(entry)} />
        ))}
    </View>
  );
};

const Entry = ({ entry, onPress }: { entry: MenuEntry; onPress: () => void }) => {
  const count = entry.getCount?.() ?? 0;
  return (
    <PressArea hitSlop={{ top: 6, bottom: 6 }} onPress={onPress} style={styles.entry}>
      {count > 0 && <NumberBubble count={count} style={styles.count} />}
      {entry.isNew && <ZIcon type={GLYPHS.isNew} size={21} color="#F10215" style={styles.newMark} />}
      <Text style={styles.label}>{entry.label}</Text>
      <ZIcon type={entry.glyph} size={14} color="#CCC" marginLeft={12} />
    </PressArea>
  );
};

const styles = Theme.createStyle({
  group: { width: '100%', gap: 12, paddingTop: 15, paddingBottom: 17 },
  line: { borderBottomWidth: 1, borderBottomColor: '#EEE' },
  entry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', height: 32 },
  count: { marginRight: 6 },
  newMark: { marginRight: 2, marginBottom: 9 },
  label: { fontSize: 14, fontWeight: '500', color: '#333333' },
});
