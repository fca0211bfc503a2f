import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import * as Theme from '../../../components/theme/Theme';
import type { GoodsDetail } from '../../../framework/api/records/goods';
import type { GoodsItem } from '../../../parts/goods/GoodsItem';
import { fetchGoodsRecord } from '../../../utils/item/fetchGoodsRecord';

type Fabric = Pick<GoodsDetail['data_extend'], 'materials' | 'weight'>;

/** "95%棉 5%氨纶 | 260克" */
export const fabricText = ({ materials, weight }: Fabric): string => {
  const parts = materials
    .filter(({ percentage }) => Number(percentage) > 0)
    .map(({ name, percentage }) => `${percentage}%${name}`);
  return [parts.join(' '), weight ? `${weight}克` : ''].filter(Boolean).join(' | ');
};

/** Lists don't bring it along, and cards come and go while one scrolls. */
const known = new Map<string, Promise<string>>();

const fetchFabric = async (goodsID: string): Promise<string> => {
  try {
    return fabricText((await fetchGoodsRecord(goodsID)).data_extend);
  } catch (error) {
    console.log('面料未读取', error);
    known.delete(goodsID);
    return '';
  }
};

const fabricOf = (goodsID: string): Promise<string> => {
  const asked = known.get(goodsID) ?? fetchFabric(goodsID);
  known.set(goodsID, asked);
  return asked;
};

/** What a goods of a source factory is made of, and by whom. */
export const FabricLine = ({ gid, shop_name }: Pick<GoodsItem, 'gid' | 'shop_name'>) => {
  const [fabric, setFabric] = useState('');
  useEffect(() => {
    let isShown = true;
    void fabricOf(String(gid)).then((text) => isShown && setFabric(text));
    return () => void (isShown = false);
  }, [gid]);
  return (
    <View style={styles.lines}>
      <Text numberOfLines={1} style={styles.text}>
        {fabric}
      </Text>
      <View style={styles.stall}>
        <ZIcon type={GLYPHS.stall} size={13} color={Theme.color_secondary} marginRight={4} />
        <Text numberOfLines={1} style={[styles.text, styles.name]}>
          {shop_name}
        </Text>
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  lines: { height: 36, marginTop: 2 },
  text: { height: 18, fontSize: 11, lineHeight: 18, color: Theme.color_secondary },
  stall: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
});
