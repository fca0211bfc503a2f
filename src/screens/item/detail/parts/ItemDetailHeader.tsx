import { memo, useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Animated, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { Deferred } from '@/components/base/Deferred';
import { NumberBubble } from '@/components/badge/NumberBubble';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { ImageExtra } from '@/components/image/ImageExtra';
import { hasNativeDriver } from '@/components/overlay/motion';
import { PageName } from '@/components/page/PageName';
import * as Theme from '@/components/theme/Theme';
import { ImageViewer } from '@/components/viewer/ImageViewer';
import { Navigator } from '@/framework/navigation/Navigator';
import { useStored } from '@/framework/store/useStored';
import { hidden } from '@/platform/hidden';
import { getDaifaCartCount } from '@/utils/cart/cartCount';
import { goToCartPage } from '@/utils/cart/goToCartPage';
import { removeStatusBarStyle, setStatusBarStyle } from './header/statusBarStyle';
import { goodsOf } from './goodsActions';
import { RoundButton } from './RoundButton';
import { GLYPHS } from '@/components/icon/GLYPHS';

/** The header is white and dark once the page has scrolled so far. */
export const ANIMATED_HEIGHT = 400;
const SWITCH_POINT = ANIMATED_HEIGHT / 2;
export const HEADER_HEIGHT = Theme.TOP_OFFSET + 40;

export interface ItemDetailHeaderHandle {
  onScrollAnimateEvent: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
}

interface Props {
  /** Receives the header, to which the page hands its scroll events. */
  myRef?: Ref<ItemDetailHeaderHandle>;
  /** The goods' picture. */
  itemImg?: string;
  storeKey: string;
  /** There is no picture below the header. */
  isPlain?: boolean;
  stopVideo?: () => void;
}

const openImageView = (storeKey: string): void => {
  const pictures = goodsOf(storeKey).item_pic_url_list ?? [];
  if (pictures.length > 0) ImageViewer.open({ imageUrls: pictures.map((url) => ({ url })), index: 0 });
};

/** Lies over the top of the page: round buttons on the picture, a white bar further down. */
export const ItemDetailHeader = memo(function ItemDetailHeader(props: Props) {
  const { myRef, itemImg, storeKey, isPlain = false, stopVideo } = props;
  const [scrollY] = useState(() => new Animated.Value(0));
  const [appear] = useState(() =>
    scrollY.interpolate({ inputRange: [0, ANIMATED_HEIGHT], outputRange: [0, 1], extrapolate: 'clamp' }),
  );
  const [buttons] = useState(() => new Animated.Value(1));
  const [isScrolled, setIsScrolled] = useState(false);
  const isOnWhite = isScrolled || isPlain;
  const wasOnWhite = useRef(false);
  const cartCount = useStored(getDaifaCartCount);

  useEffect(() => {
    setStatusBarStyle(storeKey, isPlain ? 'dark-content' : 'light-content');
    return () => removeStatusBarStyle(storeKey);
  }, [storeKey, isPlain]);

  useImperativeHandle(
    myRef,
    () => ({
      onScrollAnimateEvent: ({ nativeEvent }) => {
        const { y } = nativeEvent.contentOffset;
        scrollY.setValue(y);
        if (y >= SWITCH_POINT === wasOnWhite.current) return;
        wasOnWhite.current = y >= SWITCH_POINT;
        setIsScrolled(wasOnWhite.current);
        // Fades in the other button style by time, because scrolling may stop at any point.
        buttons.setValue(0);
        Animated.timing(buttons, {
          toValue: 1,
          duration: Theme.motion.picture,
          useNativeDriver: hasNativeDriver,
          isInteraction: false,
        }).start();
        setStatusBarStyle(storeKey, wasOnWhite.current ? 'dark-content' : 'light-content');
      },
    }),
    [buttons, scrollY, storeKey],
  );

  return (
    <View pointerEvents="box-none" style={styles.header}>
      <PageName>宝贝详情</PageName>
      <Animated.View pointerEvents="none" style={[styles.ground, { opacity: appear }]} />
      <Animated.View style={[styles.left, { opacity: buttons }]}>
        <RoundButton label="返回" icon={GLYPHS.back} isOnWhite={isOnWhite} onPress={() => Navigator.back()} />
      </Animated.View>
      <Deferred>
        {Boolean(itemImg) && (
          <Animated.View
            {...hidden(!isScrolled)}
            pointerEvents={isScrolled ? 'auto' : 'none'}
            style={[styles.thumbnail, { opacity: appear }]}
          >
            <PressArea aria-label="查看大图" hitSlop={4} onPress={() => openImageView(storeKey)}>
              <ImageExtra source={itemImg} resizeMode="cover" style={styles.picture} />
            </PressArea>
          </Animated.View>
        )}
        <Animated.View style={[styles.cart, { opacity: buttons }]}>
          <RoundButton
            label={cartCount > 0 ? `进货车，${cartCount}项` : '进货车'}
            icon={GLYPHS.tabCart}
            isOnWhite={isOnWhite}
            onPress={() => {
              stopVideo?.();
              void goToCartPage();
            }}
          >
            {cartCount > 0 && <NumberBubble count={cartCount} style={styles.count} />}
          </RoundButton>
        </Animated.View>
        <Animated.View style={[styles.more, { opacity: buttons }]}>
          <ExtraButton
            type="more"
            iconColor={isOnWhite ? Theme.color_base_ : Theme.color_background}
            showShadow={!isOnWhite}
          />
        </Animated.View>
      </Deferred>
    </View>
  );
});

const styles = Theme.createStyle({
  header: {
    ...Theme.overTop,
    zIndex: 10,
    height: HEADER_HEIGHT + 1,
  },
  ground: {
    ...Theme.absoluteFillObject,
    ...Theme.borderStyle.border_bottom_shallow,
    backgroundColor: Theme.color_background,
  },
  left: { position: 'absolute', left: 10, bottom: -2 },
  thumbnail: { position: 'absolute', bottom: 4, left: Theme.isEnlarged ? 54 : (Theme.SCREEN_WIDTH - 36) / 2 },
  picture: { width: 36, height: 36, borderRadius: 4 },
  cart: { position: 'absolute', right: 52, bottom: -2 },
  count: { position: 'absolute', top: 2, right: 2, minWidth: 19 },
  more: { position: 'absolute', top: Theme.TOP_OFFSET + 2, right: 0 },
});
