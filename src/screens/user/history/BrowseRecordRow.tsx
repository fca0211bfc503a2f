import { Text, View } from 'react-native';
import { Button } from '@/components/form/Button';
import { PressRow } from '@/components/form/PressRow';
import { ImageExtra } from '@/components/image/ImageExtra';
import { TickRow } from '@/components/list/TickRow';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { openGoods } from '@/parts/goods/openGoods';
import { DAY_BAND } from '@/parts/list/days/DayBand';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { getTargetStuRouteName } from '@/utils/image/getTargetStuRouteName';
import type { BrowseRecord } from './BrowseHistory';

interface Props {
  item: BrowseRecord;
  isEditing: boolean;
  isTicked: boolean;
  onTick: () => void;
}

const nameOf = ({ item_no, item_title }: BrowseRecord): string => [item_no, item_title].filter(Boolean).join(' ');

const findSameGoods = ({ item_pic: img_url, goods_id: gid }: BrowseRecord): void =>
  Navigator.to(getTargetStuRouteName(), { img_url, type: 'all', gid });

/** A goods that the user looked at. */
export const BrowseRecordRow = ({ item, isEditing, isTicked, onTick }: Props) => (
  <TickRow isEditing={isEditing} isTicked={isTicked} name={item.item_title} onTick={onTick}>
    <PressRow
      aria-label={nameOf(item)}
      onPress={() => openGoods({ ...item, gid: item.goods_id, item_pic_url: item.item_pic })}
      pressedOpacity={Theme.press.card}
      style={styles.row}
    >
      <ImageExtra source={item.item_pic} resizeMode="cover" style={styles.picture} />
      <View style={styles.content}>
        <Text aria-hidden numberOfLines={2} ellipsizeMode="tail" style={Theme.commonStyles.font_base}>
          {nameOf(item)}
        </Text>
        <View style={styles.foot}>
          <PriceFigure price={item.item_price_pifa} />
          {!isEditing && <Button onPress={() => findSameGoods(item)}>找同款</Button>}
        </View>
      </View>
    </PressRow>
  </TickRow>
);

const PICTURE = Theme.halfIfEnlarged(80);
const HEIGHT = 112;

/** The skeleton of the first records, below their day. */
export const WaitingRecords = () => (
  <View style={styles.waiting}>
    <WaitingRows height={HEIGHT} picture={PICTURE} />
  </View>
);

const styles = Theme.createStyle({
  waiting: { paddingTop: DAY_BAND },
  row: { minHeight: HEIGHT, flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 6 },
  content: {
    ...Theme.borderStyle.border_bottom_shallow,
    flex: 1,
    minHeight: HEIGHT,
    justifyContent: 'space-between',
    marginLeft: 12,
    paddingVertical: 16,
    paddingRight: 16,
  },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
});
