import { FlashList, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useCallback, type Ref } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { closeSwipeRow } from '@/components/list/SwipeRow';
import { useSafeRows } from '@/components/list/useSafeRows';
import { FooterIndicator } from '@/components/page/FooterIndicator';
import * as Theme from '@/components/theme/Theme';
import type { CartEntry } from '../cartEntries';
import type { CartLines } from '../lines/CartLines';
import { CartGoodsRow } from './CartGoodsRow';
import { CartInvalidBlock } from './CartInvalidBlock';
import { CartShopGroup } from './CartShopGroup';

interface Props {
  ref: Ref<FlashListRef<CartEntry>>;
  entries: readonly CartEntry[];
  hasMore: boolean;
  isEditing: boolean;
  cart: CartLines;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onEndReached: () => void;
}

const NO_ANCHOR = { disabled: true };

const keyOf = ({ key }: CartEntry): string => key;
/** Rows are recycled only for rows of the same layout. */
const rowTypeOf = (entry: CartEntry): string =>
  entry.kind === 'line' && entry.isInvalid ? `${entry.line.type}` : entry.kind;

/** The cart's stalls, lines and blocks in one long list. */
export const CartRows = ({ ref, entries, hasMore, isEditing, cart, onScroll, onEndReached }: Props) => {
  const renderEntry = useCallback(
    ({ item }: ListRenderItemInfo<CartEntry>) => {
      if (item.kind === 'shop') return <CartShopGroup shop={item.shop} />;
      if (item.kind === 'block') return <CartInvalidBlock type={item.type} lines={item.lines} cart={cart} />;
      const { line, hasDaifa, isInvalid } = item;
      return <CartGoodsRow {...{ line, hasDaifa, isInvalid, isEditing, cart }} />;
    },
    [isEditing, cart],
  );
  return (
    <FlashList
      ref={ref}
      data={entries}
      renderItem={useSafeRows(renderEntry, true)}
      keyExtractor={keyOf}
      getItemType={rowTypeOf}
      maintainVisibleContentPosition={NO_ANCHOR}
      ListFooterComponent={<FooterIndicator loading={hasMore} />}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      bounces={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onScrollBeginDrag={closeSwipeRow}
      onEndReachedThreshold={1}
      onEndReached={onEndReached}
    />
  );
};

const styles = Theme.createStyle({ content: { paddingBottom: 24 } });
