import { Text } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { Fen } from '@/framework/api/records/money';
import type { DaifaTeam } from '@/framework/api/records/team';
import { formatPrice } from '@/utils/common/formatPrice';
import { toYuan } from '@/utils/money/fen';
import { chooseFrom } from './ChoiceSheet';

const Fee = ({ fee }: { fee: Fen }) => <Text style={styles.fee}>{formatPrice(toYuan(fee))}</Text>;

export const chooseTeam = (teams: readonly DaifaTeam[], selected?: DaifaTeam): Promise<DaifaTeam | undefined> =>
  chooseFrom({
    title: '代发团队',
    items: teams,
    keyOf: ({ id }) => id,
    chosen: selected?.id,
    emptyText: '暂无可选代发团队',
    renderItem: ({ serviceName, serviceFee, serviceCheckFee }) => (
      <>
        <Text style={styles.name}>{serviceName}</Text>
        <Text style={styles.fees}>
          服务费¥
          <Fee fee={serviceFee} />
          /件，质检费¥
          <Fee fee={serviceCheckFee} />
          /件
        </Text>
      </>
    ),
  });

const styles = Theme.createStyle({
  name: { ...Theme.commonStyles.list_title_darker, fontSize: 15, lineHeight: 22 },
  fees: { ...Theme.commonStyles.font_tip_sm, marginTop: 4, marginBottom: 4, lineHeight: 18 },
  fee: { color: Theme.color_hightlight },
});
