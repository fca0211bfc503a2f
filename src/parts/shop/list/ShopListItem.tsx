import { memo } from 'react';
import { Image, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Label } from '@/components/badge/Label';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { ShopFlagStatus } from '@/components/shop/ShopFlagStatus';
import * as Theme from '@/components/theme/Theme';
import BgFlagShip from '@/components/vosk-img/BgFlagShip.png';
import IconHot from '@/components/vosk-img/IconHot.png';
import { openShop } from '../openShop';
import { stallLocation } from '../stallLocation';
import { PictureFlag } from './PictureFlag';
import { RankMark } from './RankMark';
import type { ShopItem } from './ShopItem';

interface Props {
  item: ShopItem;
  /** The city, put before the address. */
  siteName?: string;
  isShowImageFlag?: boolean;
  isShowRankInfo?: boolean;
  /** Flagship stalls have a background of their own. */
  isShowBg?: boolean;
  type?: 'small';
  style?: StyleProp<ViewStyle>;
}

const StallPicture = ({ item, size, hasFlag, hasRank }: StallPictureProps) => (
  <View>
    {item.image ? (
      <ImageExtra source={item.image} resizeMode="cover" style={[styles.picture, { width: size, height: size }]} />
    ) : (
      <View style={[styles.picture, styles.noPicture, { width: size, height: size }]}>
        <ZIcon type={GLYPHS.picture} size={40} color={Theme.companions.disabled} />
      </View>
    )}
    {/* A small picture has no flag: the badges beside it show the same. */}
    {hasFlag && !Theme.isEnlarged && (item.isFlagship || item.isGold) ? (
      <PictureFlag kind={item.isFlagship ? 'flagship' : 'gold'} />
    ) : null}
    {hasRank && item.ranking ? <RankMark rank={item.ranking} /> : null}
  </View>
);

interface StallPictureProps {
  item: ShopItem;
  size: number;
  hasFlag: boolean;
  hasRank: boolean;
}

export const PICTURE = Theme.halfIfEnlarged(88);
export const SMALL_PICTURE = Theme.halfIfEnlarged(74);
/** The space above and below the picture. */
export const PADDING = 8;
/** A compact row on a narrow phone has no room for both figures in a line. */
const isNarrow = Theme.SCREEN_WIDTH < 360;

const RankFigures = ({ item: { totalScore = 0, goodsNum = 0 }, isSmall }: { item: ShopItem; isSmall: boolean }) => {
  const isStacked = Theme.isEnlarged || (isSmall && isNarrow);
  return (
    <View style={isStacked ? styles.stacked : styles.line}>
      <Text style={styles.figures}>
        人气值：<Text style={styles.figure}>{totalScore}</Text>
      </Text>
      {!isStacked && <View style={styles.divider} />}
      <Text numberOfLines={1} style={styles.figures}>
        上传量：<Text style={styles.figure}>{goodsNum}</Text>
      </Text>
    </View>
  );
};

/** A stall in any list. */
export const ShopListItem = memo(function ShopListItem(props: Props) {
  const { item, siteName, isShowImageFlag = true, isShowRankInfo = false, isShowBg = false, type, style } = props;
  const { shopID = 0, shopName = '', image, mainCateName = [] } = item;
  const isSmall = type === 'small';
  const stall = {
    shop_id: shopID,
    shop_name: shopName,
    market_name: item.marketName,
    floor_name: item.floorName,
    dangkou_no: item.dangkouNo,
    main_cate_name: mainCateName.join(','),
    is_flagship: item.isFlagship,
    is_gold: item.isGold,
    renqi: item.renqi,
    vip_level: item.vipLevel,
    service_num: item.serviceNum,
    zdid: item.zdid,
    is_cross_site: item.isCrossSite,
  };
  return (
    <PressArea
      onPress={() => openShop({ ...stall, image }, { id: shopID, zdid: item.zdid })}
      pressedOpacity={Theme.press.card}
      style={[styles.row, isSmall && styles.smallRow, style]}
    >
      {isShowBg && item.isFlagship ? <Image source={BgFlagShip} resizeMode="stretch" style={styles.ground} /> : null}
      <StallPicture
        item={item}
        size={isSmall ? SMALL_PICTURE : PICTURE}
        hasFlag={isShowImageFlag}
        hasRank={isShowRankInfo}
      />
      <View style={[styles.words, isSmall && styles.smallWords]}>
        <View style={styles.nameLine}>
          <Text numberOfLines={Theme.nameLines} ellipsizeMode="tail" style={[styles.name, isSmall && styles.smallName]}>
            {shopName}
          </Text>
          {item.isRed ? (
            <Image source={IconHot} aria-label="热门" style={isSmall ? styles.smallHot : styles.hot} />
          ) : null}
        </View>
        <View style={[styles.line, styles.wrapping]}>
          <ShopFlagStatus shopCaption={stall} showVipSperatorLine={false} />
          <Text numberOfLines={Theme.nameLines} style={styles.place}>
            {stallLocation(siteName, stall)}
          </Text>
        </View>
        {isShowRankInfo && <RankFigures item={item} isSmall={isSmall} />}
        <View style={styles.space} />
        {mainCateName.length > 0 && (
          <View style={styles.trades}>
            {[...new Set(mainCateName)].map((name) => (
              <Label key={name} kind="trade">
                {name}
              </Label>
            ))}
          </View>
        )}
      </View>
      <View style={[styles.border, isSmall && styles.smallBorder]} />
    </PressArea>
  );
});

const styles = Theme.createStyle({
  row: {
    width: '100%',
    flexDirection: 'row',
    paddingVertical: PADDING,
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  smallRow: { paddingHorizontal: 8 },
  // Without these, the picture would have the size of its file.
  ground: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, width: 'auto', height: 'auto' },
  picture: { borderRadius: 4, backgroundColor: Theme.companions.picture_ground },
  noPicture: { alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, gap: 6, marginLeft: 8 },
  smallWords: { gap: 4 },
  nameLine: { flexDirection: 'row', alignItems: 'center', paddingRight: 3 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: Theme.color_theme_darker },
  smallName: { fontSize: 14, lineHeight: 20 },
  hot: { width: 12, height: 14, marginLeft: 6 },
  smallHot: { width: 10, height: 12, marginLeft: 6 },
  line: { flexDirection: 'row', alignItems: 'center' },
  stacked: { flexDirection: 'column' },
  wrapping: { flexWrap: 'wrap' },
  place: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  figures: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  figure: { fontWeight: '600', color: Theme.color_base_ },
  divider: { width: 1, height: 10, marginHorizontal: 8, backgroundColor: Theme.color_gray },
  space: { flexGrow: 1, marginTop: -6 },
  border: {
    ...Theme.borderStyle.border_bottom_shallow,
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: PICTURE + 24,
  },
  smallBorder: { left: SMALL_PICTURE + 16 },
  trades: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
