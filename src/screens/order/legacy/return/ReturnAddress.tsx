import { Text, View } from 'react-native';
import { Button } from '@/components/form/Button';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import * as Theme from '@/components/theme/Theme';
import type { LegacyTeamDetail } from '@/framework/api/records/legacyOrder';
import { copyText } from '@/utils/common/copyText';
import { WideCard } from '../parts/WideCard';

const addressOf = (team: LegacyTeamDetail): string =>
  [team.province_city_district, team.return_address].filter(Boolean).join(' ');

const copy = (team: LegacyTeamDetail): void => {
  const person = [team.refund_address_contacts, team.refund_address_phone].join('');
  void copyText(`${person} ${addressOf(team)}`, '已复制到剪贴板');
};

/** Shows a skeleton until the team is loaded. */
export const ReturnAddress = ({ team }: { team?: LegacyTeamDetail }) => (
  <WideCard>
    <View style={styles.head}>
      <Text role="heading" style={Theme.commonStyles.font_base}>
        退货地址
      </Text>
      {team && <Button onPress={() => copy(team)}>复制</Button>}
    </View>
    <View style={styles.place}>
      <ZIcon type={GLYPHS.address} size={20} color={Theme.color_theme} marginRight={16} />
      {team ? (
        <View style={styles.words}>
          <View style={styles.person}>
            <Text style={styles.name}>{team.refund_address_contacts}</Text>
            <Text style={styles.name}>{team.refund_address_phone}</Text>
          </View>
          <Text style={Theme.commonStyles.font_brief}>{addressOf(team)}</Text>
        </View>
      ) : (
        <Skeleton style={styles.words}>
          <SkeletonEntry lines={[64, 80]} />
        </Skeleton>
      )}
    </View>
  </WideCard>
);

const styles = Theme.createStyle({
  head: {
    ...Theme.borderStyle.border_bottom_shallow,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  // High enough for an address of two lines.
  place: { minHeight: Theme.isEnlarged ? 104 : 82, paddingVertical: 6, flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1 },
  person: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, marginBottom: 8 },
  name: { fontSize: 18, lineHeight: 24, color: Theme.color_base_ },
});
