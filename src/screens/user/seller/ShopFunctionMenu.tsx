import { Image, Text, View } from 'react-native';
import { NumberBubble } from '../../../components/badge/NumberBubble';
import { PressArea } from '../../../components/form/PressArea';
import * as Theme from '../../../components/theme/Theme';
import { Navigator } from '../../../framework/navigation/Navigator';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { useStored } from '../../../framework/store/useStored';
import { passLogin } from '../../../utils/user/passLogin';
import { functions } from './functions';

const onPress = async (open: () => unknown): Promise<void> => {
  if (!(await passLogin())) return;
  // A login that has just closed is still on its way out.
  await Navigator.checkTransition();
  await open();
};

/** The owner's tools, four in a row. */
export const ShopFunctionMenu = () => {
  const counts = useStored(STATEKEYS.USER_COUNT);
  return (
    <View style={styles.card}>
      {functions.map(({ type, title, icon, badge, open }) => (
        <PressArea key={type} onPress={() => onPress(open)} style={styles.cell}>
          <View>
            <Image source={icon} style={styles.icon} />
            {badge && Boolean(counts?.[badge]) && <NumberBubble count={counts?.[badge]} style={styles.badge} />}
          </View>
          <Text numberOfLines={Theme.nameLines} style={styles.title}>
            {title}
          </Text>
        </PressArea>
      ))}
    </View>
  );
};

const styles = Theme.createStyle({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: 8,
    paddingTop: 14,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  cell: { width: '25%', minWidth: 56, alignItems: 'center', paddingBottom: 14 },
  icon: { width: 40, height: 40 },
  badge: { position: 'absolute', top: -6, left: 28 },
  title: { marginTop: 6, fontSize: 12, lineHeight: 18, textAlign: 'center', color: Theme.color_base_ },
});
