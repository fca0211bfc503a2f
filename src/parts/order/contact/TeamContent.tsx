import { Text, View } from 'react-native';
import { CancelSheet } from '@/components/sheet/CancelSheet';
import * as Theme from '@/components/theme/Theme';
import type { ReachableTeam } from '@/framework/api/records/team';
import { FlexItem } from '@/parts/shop/contact/FlexItem';
import { teamContactOptions, type TeamContactType } from './teamContactOptions';

interface Props {
  team: ReachableTeam;
  onClose: (type?: TeamContactType) => void;
}

/** The contact options of a dropship team, below its own description. */
export const TeamContent = ({ team, onClose }: Props) => (
  <CancelSheet onClose={onClose}>
    {Boolean(team.otherContact) && (
      <View style={styles.remarks}>
        {team.otherContact.split(' ').map((line, index) => (
          <Text key={`${index} ${line}`} style={Theme.commonStyles.info_text}>
            {line}
          </Text>
        ))}
      </View>
    )}
    {teamContactOptions(team).map(({ type, name, value }) => (
      <FlexItem key={type} name={name} value={value} isBlod={type === 'service'} onPress={() => onClose(type)} />
    ))}
  </CancelSheet>
);

const styles = Theme.createStyle({
  remarks: { paddingHorizontal: 20, paddingVertical: 12 },
});
