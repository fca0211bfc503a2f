import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { Text, View } from 'react-native';
import { PressRow } from '@/components/form/PressRow';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import { ESite } from '@/framework/config/enums/sites';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { ClearingNote } from './ClearingNote';
import { EarnButton } from './EarnButton';
import { remindOfClearing } from './remindOfClearing';
import { usePoints } from './usePoints';

interface Props {
  /** A card belongs to one stall: use its id as `key`. */
  shopId: number;
  shopZdid: number;
  /** Counts the page's refreshes: each one reloads the points. */
  refreshes: number;
}

/** Loads which list of the points centre is shown first. */
const loadDefaultTab = async (): Promise<void> => {
  try {
    Store.update(STATEKEYS.POINTS_DEFAULT_TAB, (await ApiClient.promote.getPageConfig()).data);
  } catch (error) {
    console.log('积分中心配置未读取', error);
  }
};

/** A stall's points, and how to spend and earn them. */
export default function ShopPoints({ shopId, shopZdid, refreshes }: Props) {
  const { points, hasFailed } = usePoints(shopId, refreshes);
  const navigation = useContext(NavigationContext);
  useEffect(() => void loadDefaultTab(), []);
  useEffect(() => {
    if (!points || shopZdid !== ESite.GZ) return undefined;
    let isGone = false;
    void remindOfClearing(shopId, () => !isGone && navigation?.isFocused() !== false);
    return () => {
      isGone = true;
    };
  }, [points, shopId, shopZdid, navigation]);

  const amount = points?.currentPoints ?? (hasFailed ? '--' : undefined);
  return (
    <PressRow
      aria-label={`档口积分 ${amount ?? ''}`}
      onPress={() => Navigator.to('ROUTES_POINTS_HOME', { shopId })}
      style={styles.card}
    >
      <View style={styles.words}>
        <View aria-hidden style={styles.line}>
          <Text style={styles.name}>档口积分</Text>
          {amount === undefined ? <View style={styles.bar} /> : <Text style={styles.amount}>{amount}</Text>}
          <ZIcon type={GLYPHS.right} size={12} color={Theme.color_secondary} />
        </View>
        <ClearingNote points={points?.currentPoints} />
      </View>
      <EarnButton shopId={shopId} />
    </PressRow>
  );
}

const styles = Theme.createStyle({
  card: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    marginHorizontal: 8,
    paddingVertical: 10,
    paddingLeft: 16,
    paddingRight: 14,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  words: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: Theme.color_theme_darker },
  amount: {
    marginHorizontal: 10,
    fontSize: 22,
    lineHeight: 28,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: Theme.color_theme,
  },
  bar: {
    width: 52,
    height: 16,
    marginVertical: 6,
    marginHorizontal: 10,
    borderRadius: 3,
    backgroundColor: Theme.companions.skeleton_bar,
  },
});
