import { Text, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import * as Theme from '../../../components/theme/Theme';
import { RankTypeMap, type Board } from './fetchBoards';

interface Props {
  boards: readonly Board[];
  tabIndex: number;
  onChange: (index: number) => void;
}

/** The boards as one red pill on the banner. */
export const BannerTabs = ({ boards, tabIndex, onChange }: Props) => (
  <View role="tablist" style={styles.pill}>
    {boards.map(({ type }, index) => {
      const isActive = index === tabIndex;
      return (
        <PressArea
          key={type}
          role="tab"
          aria-selected={isActive}
          hitSlop={{ top: 4, bottom: 4 }}
          onPress={() => onChange(index)}
          style={[styles.part, isActive && styles.activePart]}
        >
          <Text style={[styles.name, isActive && styles.activeName]}>{RankTypeMap[type]}</Text>
        </PressArea>
      );
    })}
  </View>
);

/** The same in the header, once the banner has gone. */
export const HeaderTabs = ({ boards, tabIndex, onChange }: Props) => (
  <View role="tablist" style={styles.row}>
    {boards.map(({ type }, index) => {
      const isActive = index === tabIndex;
      return (
        <PressArea key={type} role="tab" aria-selected={isActive} onPress={() => onChange(index)} style={styles.tab}>
          <Text style={[styles.label, isActive && styles.activeLabel]}>{RankTypeMap[type]}</Text>
          {isActive && <View style={styles.underline} />}
        </PressArea>
      );
    })}
  </View>
);

const styles = Theme.createStyle({
  pill: {
    height: 38,
    flexDirection: 'row',
    alignSelf: 'center',
    padding: 3,
    borderRadius: 19,
    backgroundColor: '#F62121',
  },
  part: { width: 100, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  activePart: { backgroundColor: Theme.companions.wine },
  name: { fontSize: 14, lineHeight: 18, color: Theme.color_background },
  activeName: { fontSize: 15, fontWeight: '700' },
  row: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  tab: { height: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 15, lineHeight: 22, color: Theme.color_background },
  activeLabel: { fontSize: 17, fontWeight: '700' },
  underline: {
    position: 'absolute',
    bottom: 4,
    width: 24,
    height: 3,
    borderRadius: 2,
    backgroundColor: Theme.color_background,
  },
});
