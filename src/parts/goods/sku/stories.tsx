import { View } from 'react-native';
import { Button } from '@/components/form/Button';
import { Toast } from '@/components/overlay/Toast';
import type { Story } from '@/components/stories/Story';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import { EShopService } from '@/framework/config/enums/goods';
import { ESite } from '@/framework/config/enums/sites';
import { showSaleAttrMultiSheet, type SkuSheetOptions } from './showSaleAttrMultiSheet';
import { showSaleAttrSheet } from './showSaleAttrSheet';

const findGoods = async (site: number, service?: string): Promise<GoodsRow | undefined> => {
  const { data } = await ApiClient.search.getGoodsSearchResult({
    site_id: site,
    page: 1,
    page_size: 1,
    service,
  });
  return data.items[0];
};

const served = { is_exist_team: true, is_team_open: 1, shop_status: 1 };

const open = (facts?: object, type?: SkuSheetOptions['type']) => async (): Promise<void> => {
  const goods = await findGoods(ESite.GZ);
  if (goods) await showSaleAttrMultiSheet({ itemInfo: { ...goods, ...served, ...facts }, type });
};

/** Goods with price tiers, whose prices guests can't see. */
const openTiered = async (): Promise<void> => {
  const goods = await findGoods(ESite.CS, String(EShopService.SUPPLYCHAIN));
  if (goods) await showSaleAttrMultiSheet({ itemInfo: { ...goods, ...served } });
};

const change = async (): Promise<void> => {
  const goods = await findGoods(ESite.GZ);
  await showSaleAttrSheet({
    gid: goods?.gid,
    img: goods?.item_pic_url,
    num: 2,
    onConfirm: ({ color, size, num }) => Toast.info(`${color} ${size} × ${num}`),
  });
};

const openers: [label: string, open: () => Promise<void>][] = [
  ['选规格', open()],
  ['按量计价', openTiered],
  ['预售', open({ tags: ['4'] })],
  ['已下架', open({ is_show: 0 })],
  ['直播间', open(undefined, 'live')],
  ['改规格', change],
];

export const stories: Story[] = [
  {
    title: '规格选择',
    render: () => (
      <View style={styles.row}>
        {openers.map(([label, press]) => (
          <Button key={label} onPress={press}>
            {label}
          </Button>
        ))}
      </View>
    ),
  },
];

const styles = Theme.createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
