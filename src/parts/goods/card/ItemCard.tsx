import { memo, useEffect, useRef, useState, type ReactNode } from 'react';
import { View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import type { StateKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { checkIsSupportSearchImage } from '@/utils/item/checkIsSupportSearchImage';
import layout, { cardWidth } from '@/utils/item/GoodsCardLayout';
import { ItemLongPressTip } from '@/parts/guidance/ItemLongPressTip';
import { tipKeys } from '@/parts/guidance/tipKeys';
import type { GoodsItem } from '../GoodsItem';
import { openGoods } from '../openGoods';
import { searchByPicture } from '../searchByPicture';
import { usePriceHidden } from '../usePriceHidden';
import { CardFoot, OffShelfFoot } from './CardFoot';
import { CardPicture } from './CardPicture';
import { DARK_BG, DARK_THUMB_BG, type CardTheme } from './cardTheme';
import { CardTitle, type CardTitleOptions } from './CardTitle';
import { ItemCardActionBar } from './ItemCardActionBar';
import { ItemCardDeleteBar } from './ItemCardDeleteBar';

export interface ItemProps extends CardTitleOptions {
  data: GoodsItem;
  /** The index in the list. */
  index?: number;
  /** The card's buttons are shown. */
  active?: boolean;
  /** "follow": the goods that the user follows, including those off the shelf. */
  type?: 'follow';
  /** The Store key of the list that the delete button removes goods from. */
  listStateKey?: StateKey<GoodsItem[]>;
  maskType?: 'delete';
  style?: { wrapper?: StyleProp<ViewStyle>; caption?: StyleProp<ViewStyle> };
  theme?: CardTheme;
  searchImageEnabled?: boolean;
  /** Hangzhou's goods have no image search here. */
  isWithoutHangzhou?: boolean;
  showOriginalPrice?: boolean;
  /** Prices are shown only to signed-in users. By default the goods' site decides. */
  priceLoginEnabled?: boolean;
  /** Passed on to the goods page. */
  channel?: string;
  /** The card stands in a list of videos and opens the player. */
  videoFrom?: 'search' | 'tab_new' | 'tab_collect';
  onRenderTitleBottom?: (goods: GoodsItem) => ReactNode;
  onFollowStatusChange?: (isFollowed: boolean) => void;
}

const ACTIVE = STATEKEYS.ITEMS_LIST_ACTIVE_ITEM;

/** Moving a finger on a card with open buttons doesn't close them. */
const touchCapture = (event: GestureResponderEvent): void => event.stopPropagation();

const openCard = ({ data, index = 0, videoFrom, channel }: ItemProps): void =>
  videoFrom ? Navigator.to('ROUTES_VIDEO_PLAY_PAGE', { index, videoFrom }) : openGoods(data, channel);

/** One goods of a two-column list. */
export const ItemCard = memo(function ItemCard(props: ItemProps) {
  const { data, index, active = false, style, theme = 'default', searchImageEnabled = true, isWithoutHangzhou } = props;
  const isPriceHidden = usePriceHidden(data, props.priceLoginEnabled);
  const isOffShelf = props.type === 'follow' && data.is_show === 0;
  const isDark = theme === 'dark';

  const shown = useRef({ active, data });
  useEffect(() => void (shown.current = { active, data }), [active, data]);
  const [toggleButton] = useState(() => (): void => {
    const { active: isOpen, data: goods } = shown.current;
    Screen.setActiveValue(ACTIVE, isOpen ? '' : goods.gid_unique);
  });
  const onOnePress = (): void => (active ? Screen.clearActiveValue(ACTIVE) : openCard(props));
  const searchImage = (): void => {
    if (!Store.get(tipKeys.item)) tipKeys.tipOff(tipKeys.item);
    searchByPicture(data, isWithoutHangzhou);
  };
  const onLongPress = searchImageEnabled ? searchImage : undefined;

  return (
    <View style={[layout.card, isDark && styles.dark, style?.wrapper]} onTouchMove={active ? touchCapture : undefined}>
      {/* For the keyboard and screen readers, the caption stands for the whole card. */}
      <PressArea
        aria-hidden
        tabIndex={-1}
        pressedOpacity={Theme.press.card}
        onPress={onOnePress}
        onLongPress={onLongPress}
        style={isDark && styles.darkPicture}
      >
        <CardPicture data={data} theme={theme} isOffShelf={isOffShelf} />
      </PressArea>
      <PressArea
        aria-label={active ? '收起' : undefined}
        pressedOpacity={Theme.press.card}
        onPress={onOnePress}
        style={[layout.caption, style?.caption]}
      >
        {active ? <View style={layout.titleBox} /> : <CardTitle {...props} theme={theme} />}
        {props.onRenderTitleBottom?.(data)}
      </PressArea>
      {index === 0 && checkIsSupportSearchImage(data, isWithoutHangzhou).support && (
        <ItemLongPressTip
          style={layout.picture}
          onPress={() => tipKeys.tipOff(tipKeys.item)}
          onLongPress={onLongPress}
        />
      )}
      {isOffShelf ? (
        <OffShelfFoot data={data} />
      ) : (
        <CardFoot
          {...{ data, theme, active, isPriceHidden }}
          showOriginalPrice={props.showOriginalPrice}
          onToggle={toggleButton}
        />
      )}
      {active && !isOffShelf && props.maskType !== 'delete' && (
        <View style={styles.actions}>
          <ItemCardActionBar key={data.gid_unique} {...props} theme={theme} />
        </View>
      )}
      {active && props.maskType === 'delete' && (
        <ItemCardDeleteBar key={data.gid_unique} data={data} listStateKey={props.listStateKey} />
      )}
    </View>
  );
});

const styles = Theme.createStyle({
  dark: { backgroundColor: DARK_BG },
  darkPicture: { backgroundColor: DARK_THUMB_BG },
  actions: { position: 'absolute', left: 0, top: cardWidth + 6 },
});
