import { Text, View } from 'react-native';
import { Button } from '../../../components/form/Button';
import { ImageExtra } from '../../../components/image/ImageExtra';
import * as Theme from '../../../components/theme/Theme';
import type { ExpressTrackInfo } from '../../../framework/api/records/express';
import type { PackageRecord } from '../../../framework/api/records/order';
import { copyText } from '../../../utils/common/copyText';
import { InsetCard } from '../detail/InsetCard';
import { stateOf } from './trackWords';

interface Props {
  pkg?: PackageRecord;
  info?: ExpressTrackInfo;
}

/** Which package it is, where it is and with whom. */
export const ExpressInfoBlock = ({ pkg, info }: Props) => (
  <InsetCard style={styles.card}>
    <ImageExtra source={pkg?.sameType[0]?.image} style={styles.picture} />
    <View style={styles.words}>
      <Text style={styles.state}>{stateOf(info)}</Text>
      <View style={styles.row}>
        <Text style={styles.number}>{`${pkg?.expressCompany || '物流单号'}：${pkg?.expressNo || '暂无'}`}</Text>
        {Boolean(pkg?.expressNo) && (
          <Button onPress={() => copyText(pkg?.expressNo ?? '', '运单号已复制到剪切板')}>复制</Button>
        )}
      </View>
      {pkg && <Text style={Theme.commonStyles.font_brief}>{`订单号：${pkg.orderID}`}</Text>}
    </View>
  </InsetCard>
);

const PICTURE = Theme.snug(80);

const styles = Theme.createStyle({
  card: { marginTop: 8, paddingVertical: 12, flexDirection: 'row' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  words: { flex: 1, marginLeft: 12, justifyContent: 'space-between' },
  state: { fontSize: 18, lineHeight: 26, fontWeight: '700', color: Theme.color_hightlight },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  number: {
    ...Theme.commonStyles.info_text,
    flex: 1,
    flexBasis: 110,
    marginRight: 8,
    color: Theme.color_base_,
  },
});
