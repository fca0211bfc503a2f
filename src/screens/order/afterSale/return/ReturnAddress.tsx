import { Text } from 'react-native';
import { FactRow } from '@/components/list/FactRow';
import * as Theme from '@/components/theme/Theme';
import type { DaifaTeam } from '@/framework/api/records/team';
import { copyText } from '@/utils/common/copyText';
import { InsetCard } from '@/screens/order/detail/InsetCard';

export const ReturnAddress = ({ team }: { team: DaifaTeam }) => {
  const { returnContact, returnPhone, returnProvinceCityDistrict, returnAddress } = team;
  const text = [returnContact, returnPhone, `${returnProvinceCityDistrict ?? ''}${returnAddress ?? ''}`]
    .filter(Boolean)
    .join(', ');
  return (
    <InsetCard style={styles.card}>
      <FactRow label="退货地址" value="" onCopy={() => copyText(text)} />
      <Text style={Theme.commonStyles.font_base}>{text}</Text>
    </InsetCard>
  );
};

const styles = Theme.createStyle({ card: { paddingTop: 4, paddingBottom: 12 } });
