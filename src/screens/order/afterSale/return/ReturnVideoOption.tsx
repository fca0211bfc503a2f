import { Text, View } from 'react-native';
import { ToggleRow } from '@/components/form/ToggleRow';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { Fen } from '@/framework/api/records/money';
import { fenText } from '@/utils/money/fenText';
import { InsetCard } from '@/screens/order/detail/InsetCard';

interface Props {
  isOn: boolean;
  price: Fen;
  onChange: (isOn: boolean) => void;
}

const TITLE = '是否需要代发录制退货包裹视频';

/** Orders a video of the team opening the returned parcel. */
export const ReturnVideoOption = ({ isOn, price, onChange }: Props) => (
  <InsetCard>
    <ToggleRow title={TITLE} isOn={isOn} onChange={onChange} />
    {isOn && (
      <View style={styles.row}>
        <ZIcon type={GLYPHS.info} size={14} color={Theme.color_base} marginRight={6} />
        <Text style={styles.fee}>录制视频服务费（需另付）</Text>
        <Text style={Theme.commonStyles.font_hightlight}>{fenText(price)}</Text>
      </View>
    )}
  </InsetCard>
);

const styles = Theme.createStyle({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  fee: { flex: 1, marginRight: 8, fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
});
