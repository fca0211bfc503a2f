import { Text, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import * as Theme from '../../../components/theme/Theme';
import type { DaifaTeam } from '../../../framework/api/records/team';
import { FlexItem } from '../../shop/contact/FlexItem';
import { teamWays, type TeamWay } from './teamWays';

interface Props {
  team: DaifaTeam;
  onClose: (way?: TeamWay) => void;
}

/** All ways to reach a dropship team, below what it says of itself. */
export const TeamContent = ({ team, onClose }: Props) => (
  <View style={styles.sheet}>
    {Boolean(team.otherContact) && (
      <View style={styles.remarks}>
        {team.otherContact.split(' ').map((line, place) => (
          <Text key={`${place} ${line}`} style={Theme.commonStyles.info_text}>
            {line}
          </Text>
        ))}
      </View>
    )}
    {teamWays(team).map(({ way, name, value }) => (
      <FlexItem key={way} name={name} value={value} isBlod={way === 'service'} onPress={() => onClose(way)} />
    ))}
    <PressArea onPress={() => onClose()} style={styles.cancel}>
      <Text style={Theme.commonStyles.top_view_title}>取消</Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingTop: 8,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Theme.color_background,
  },
  remarks: { paddingHorizontal: 20, paddingVertical: 12 },
  cancel: { height: 52, alignItems: 'center', justifyContent: 'center' },
});
