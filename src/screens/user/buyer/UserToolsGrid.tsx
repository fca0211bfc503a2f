import { Image, Text, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import * as Theme from '../../../components/theme/Theme';
import { tools } from './tools';

/** Whatever else a buyer needs, four in a row. */
export const UserToolsGrid = () => (
  <View style={styles.card}>
    {tools.map(({ id, title, icon, act }) => (
      <PressArea key={id} onPress={act} style={styles.cell}>
        <Image source={icon} style={styles.icon} />
        <Text numberOfLines={Theme.nameLines} style={styles.title}>
          {title}
        </Text>
      </PressArea>
    ))}
  </View>
);

const styles = Theme.createStyle({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginTop: 8,
    marginHorizontal: 8,
    paddingTop: 16,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  cell: { width: '25%', minWidth: 56, alignItems: 'center', paddingBottom: 18 },
  icon: { width: 40, height: 40 },
  title: { marginTop: 6, fontSize: 12, lineHeight: 18, textAlign: 'center', color: Theme.color_base_ },
});
