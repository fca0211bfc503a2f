import { useState } from 'react';
import { Text, View } from 'react-native';
import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { ImageViewer } from '@/components/viewer/ImageViewer';
import type { FactoryCase } from '@/framework/api/records/factory';
import type { GoodsRow } from '@/framework/api/records/goods';
import { GoodsPrice } from '@/parts/goods/GoodsPrice';
import { openGoods } from '@/parts/goods/openGoods';
import { LongList, type LongListOptions } from '@/parts/list/LongList';
import { PagedList } from '@/parts/list/PagedList';
import { CaseTile } from './CaseTile';
import { FactoryGoods } from './FactoryGoods';
import { MIN_CONTENT_HEIGHT } from './headSizes';
import { WaitingCases } from './WaitingCases';

const openCase = ({ picture, content }: FactoryCase): void =>
  ImageViewer.open({
    imageUrls: [{ url: picture }],
    renderIndicator: () => null,
    renderFooter: () => <Text style={styles.footer}>{content}</Text>,
  });

const renderCase = ({ item }: { item: FactoryCase }) => (
  <CaseTile picture={item.picture} text={item.content} onPress={() => openCase(item)} />
);

const renderGoods = ({ item }: { item: GoodsRow }) => (
  <CaseTile picture={item.item_pic_url} text={item.item_title} onPress={() => openGoods(item)}>
    {Boolean(item.item_price_pifa) && (
      <View style={styles.price}>
        <Text style={Theme.commonStyles.font_tip_sm}>批发参考价 </Text>
        <GoodsPrice goods={item} size={15} />
      </View>
    )}
  </CaseTile>
);

const noCases = { type: 'noData', title: '暂无产品案例' } as const;

/** What an ordinary factory shows of its work. Few cases leave room enough to scroll the page's head away. */
export const FactoryCases = ({ cases, list }: { cases: readonly FactoryCase[]; list: LongListOptions }) => (
  <LongList
    {...list}
    data={cases}
    numColumns={2}
    renderItem={renderCase}
    keyExtractor={({ picture, content }, index) => `${index} ${picture}${content}`}
    whenEmpty={<Placeholder {...noCases} style={styles.page} />}
    footer={cases.length > 0 && cases.length <= MAX_SHORT_LIST ? <View style={styles.page} /> : undefined}
  />
);

const MAX_SHORT_LIST = 5;

interface GoodsProps {
  sid: number;
  /** Places it below the page's collapsing header. */
  list: LongListOptions;
}

/** The goods of a factory whose stall is a flagship stall. */
export const FactoryStallGoods = ({ sid, list }: GoodsProps) => {
  const [goods] = useState(() => new FactoryGoods(sid));
  return (
    <PagedList
      {...list}
      pages={goods}
      numColumns={2}
      renderItem={renderGoods}
      waiting={<WaitingCases />}
      whenEmpty={noCases}
      placeholderStyle={styles.page}
    />
  );
};

const styles = Theme.createStyle({
  page: { minHeight: MIN_CONTENT_HEIGHT },
  price: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, paddingBottom: 8 },
  footer: { padding: 16, fontSize: 14, lineHeight: 22, textAlign: 'center', color: Theme.color_background },
});
