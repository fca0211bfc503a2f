import { Text, View } from 'react-native';
import { Button } from '@/components/form/Button';
import { ImageExtra } from '@/components/image/ImageExtra';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { copyText } from '@/utils/common/copyText';
import { InsetCard } from '../detail/InsetCard';

interface Props {
  picture?: string;
  /** The latest tracking state; undefined while it is loading, `false` if that failed. */
  state?: string | false;
  company?: string;
  number?: string;
  orderId?: string;
}

/** Which package it is, where it is and with whom. */
export const ExpressInfoBlock = ({ picture, state, company, number, orderId }: Props) => (
  <InsetCard style={styles.card}>
    <ImageExtra source={picture} style={styles.picture} />
    <View style={styles.words}>
      {state === undefined ? (
        <Skeleton>
          <SkeletonLine weights={40} style={styles.unknown} />
        </Skeleton>
      ) : (
        <Text style={styles.state}>{state}</Text>
      )}
      <View style={styles.row}>
        <Text style={styles.number}>{`${company || '物流单号'}：${number || '暂无'}`}</Text>
        {number ? <Button onPress={() => copyText(number, '运单号已复制到剪切板')}>复制</Button> : null}
      </View>
      {Boolean(orderId) && <Text style={Theme.commonStyles.font_brief}>{`订单号：${orderId}`}</Text>}
    </View>
  </InsetCard>
);

const PICTURE = Theme.halfIfEnlarged(80);

const styles = Theme.createStyle({
  card: { marginTop: 8, paddingVertical: 12, flexDirection: 'row' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  words: { flex: 1, marginLeft: 12, justifyContent: 'space-between' },
  state: { fontSize: 18, lineHeight: 26, fontWeight: '700', color: Theme.color_hightlight },
  unknown: { height: 26 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  number: {
    ...Theme.commonStyles.info_text,
    flex: 1,
    flexBasis: 110,
    marginRight: 8,
    color: Theme.color_base_,
  },
});
