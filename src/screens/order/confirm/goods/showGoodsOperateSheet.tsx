import { FlashList } from '@shopify/flash-list';
import { useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { useSafeRows } from '@/components/list/useSafeRows';
import { openSheet } from '@/components/overlay/openSheet';
import * as Theme from '@/components/theme/Theme';
import type { ConfirmGoods } from '@/framework/api/records/cart';
import type { ECreateOrderGoodsTag } from '@/framework/config/enums/goods';
import type { OrderedLines } from '@/screens/order/routes';
import { SheetFrame } from '@/components/sheet/SheetFrame';
import { checkCartGoodsWithOrderTag } from '@/utils/order/orderTags';
import { OperateGoodsRow } from './OperateGoodsRow';
import { TagAllFooter } from './TagAllFooter';

interface Options {
  title?: string;
  /** The service that is chosen here. */
  operateTag: ECreateOrderGoodsTag;
  /** Single lines can be ticked. */
  allowChange?: boolean;
  order: OrderedLines;
}

const OperateSheet = ({
  title = '选择商品',
  operateTag,
  allowChange,
  order,
  onClose,
}: Options & { onClose: () => void }) => {
  const lines = useSyncExternalStore(order.subscribe, order.getLines);
  const renderLine = ({ item }: { item: ConfirmGoods }) => {
    const isTagged = checkCartGoodsWithOrderTag(item, operateTag);
    return (
      <OperateGoodsRow
        line={item}
        isTagged={isTagged}
        onChange={allowChange ? () => order.tag(operateTag, !isTagged, (line) => line === item) : undefined}
      />
    );
  };
  return (
    <SheetFrame title={title} onClose={onClose} style={styles.sheet}>
      <View style={styles.list}>
        <FlashList
          data={lines}
          renderItem={useSafeRows(renderLine, true)}
          keyExtractor={(_line, index) => String(index)}
        />
      </View>
      <TagAllFooter order={order} tag={operateTag} label={(count) => `全选（已选${count}件）`} onConfirm={onClose} />
    </SheetFrame>
  );
};

/** The goods of the order, to choose a service for them. */
export const showGoodsOperateSheet = (options: Options): Promise<void> =>
  openSheet({ modalKey: 'modal_order_goods_operate', label: options.title }, (close) => (
    <OperateSheet {...options} onClose={() => close()} />
  ));

const styles = Theme.createStyle({
  sheet: { height: Theme.SCREEN_HEIGHT * (2 / 3) },
  list: { flex: 1 },
});
