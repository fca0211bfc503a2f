import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { hasNativeDriver } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';
import { getFollowStatus } from '@/utils/follow/getFollowStatus';
import { checkIsSupportSearchImage } from '@/utils/item/checkIsSupportSearchImage';
import { fetchDropship, isDropshipKnown, isDropshipReady, type Dropship } from '@/utils/item/dropship';
import { cardWidth } from '@/utils/item/GoodsCardLayout';
import type { GoodsItem } from '../GoodsItem';
import { searchByPicture } from '../searchByPicture';
import { toggleFollow } from './cardActions';
import { openColourSizeSheet, openUploadSheet } from './cardSheets';
import type { CardTheme } from './cardTheme';

interface Props {
  data: GoodsItem;
  theme: CardTheme;
  /** The card has a follow button of its own. */
  hasNoFollow?: boolean;
  /** Hangzhou's goods have no image search here. */
  isWithoutHangzhou?: boolean;
  onFollowStatusChange?: (isFollowed: boolean) => void;
}

interface ActionProps {
  icon: string;
  caption: string;
  theme: CardTheme;
  isOn?: boolean;
  onPress?: () => unknown;
}

const overshoot = Easing.bezier(0.175, 0.885, 0.32, 1.275);

const Action = ({ icon, caption, theme, isOn, onPress }: ActionProps) => {
  const isDark = theme === 'dark';
  const color = isDark ? Theme.color_theme_whiter : Theme.color_theme_darker;
  return (
    <PressArea
      disabled={!onPress}
      hitSlop={{ top: 4 }}
      onPress={onPress}
      style={[styles.action, !onPress && styles.off]}
    >
      <ZIcon
        type={icon}
        size={isOn === undefined ? 16 : 17}
        color={isOn ? Theme.color_theme : color}
        style={styles.icon}
      />
      <Text numberOfLines={1} style={[isDark ? styles.darkCaption : styles.caption, styles.fourCharacters]}>
        {caption}
      </Text>
    </PressArea>
  );
};

/** The actions for a goods that don't need its page. Shown in place of its title. */
export const ItemCardActionBar = (props: Props) => {
  const { data, theme, hasNoFollow, isWithoutHangzhou, onFollowStatusChange } = props;
  const { gid, sid } = data;
  const [offset] = useState(() => new Animated.Value(cardWidth / 3));
  const [isFollowed, setIsFollowed] = useState(false);
  const [dropship, setDropship] = useState<Dropship>();
  /** Set by a press: the loaded follow state is out of date then. */
  const hasChanged = useRef(false);

  useEffect(() => {
    let isGone = false;
    const slide = Animated.timing(offset, {
      toValue: 0,
      duration: 400,
      easing: overshoot,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    });
    slide.start();
    if (!hasNoFollow)
      void getFollowStatus(gid).then((status) => !isGone && !hasChanged.current && setIsFollowed(status));
    // The bar only needs to know whether there is a team and whether it works.
    if (sid) void fetchDropship(sid).then((stall) => !isGone && setDropship({ ...stall, shop_status: 1 }));
    return () => {
      isGone = true;
      slide.stop();
    };
  }, [gid, sid, offset, hasNoFollow]);

  const changeFollow = async (): Promise<void> => {
    const next = await toggleFollow(data, isFollowed);
    if (next === isFollowed) return;
    hasChanged.current = true;
    setIsFollowed(next);
    onFollowStatusChange?.(next);
  };

  return (
    <Animated.View style={[styles.bar, { transform: [{ translateX: offset }] }]}>
      {checkIsSupportSearchImage(data, isWithoutHangzhou).support && (
        <Action theme={theme} icon={GLYPHS.findSame} caption="同款" onPress={() => searchByPicture(data)} />
      )}
      {!hasNoFollow && (
        <Action
          theme={theme}
          icon={isFollowed ? GLYPHS.liked : GLYPHS.like}
          caption={isFollowed ? '已收藏' : '收藏'}
          isOn={isFollowed}
          onPress={changeFollow}
        />
      )}
      <Action theme={theme} icon={GLYPHS.upload} caption="上传" onPress={() => openUploadSheet(data)} />
      {dropship && (isDropshipReady(dropship) || !isDropshipKnown(dropship)) ? (
        <Action
          theme={theme}
          icon={GLYPHS.menuCart}
          caption="加入代发"
          onPress={() => openColourSizeSheet({ ...data, ...dropship, is_team_open: 1 })}
        />
      ) : (
        <Action theme={theme} icon={GLYPHS.menuCart} caption="暂无代发" />
      )}
    </Animated.View>
  );
};

const styles = Theme.createStyle({
  bar: { width: cardWidth, height: 40, flexDirection: 'row', justifyContent: 'space-around' },
  action: { width: cardWidth / 4, height: 40, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.64 },
  icon: { height: 19, lineHeight: 19 },
  caption: { ...Theme.commonStyles.font_brief_xs, color: Theme.color_base },
  darkCaption: Theme.commonStyles.font_brief_xs_dark_theme,
  // On a narrow phone the labels are slightly wider than their buttons.
  fourCharacters: { minWidth: 42, textAlign: 'center' },
});
