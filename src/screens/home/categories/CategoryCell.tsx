import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { Skeleton, SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import type { MarketGoodsCategory } from '@/framework/api/records/category';
import { Navigator } from '@/framework/navigation/Navigator';
import { openSubCategory } from '../category/subCategories';

/** The width of the column of top categories beside the cells. */
export const MENU_WIDTH = Math.min(112, 0.36 * Theme.SCREEN_WIDTH);

const IN_ROW = Theme.isEnlarged ? 2 : 3;
/** The cells were measured beside that column on a screen of 375. */
const scale = (Theme.SCREEN_WIDTH - MENU_WIDTH) / (85 * IN_ROW + 8);

/** Leads to the goods of a category, or to the stalls that sell it best. */
export const CategoryCell = ({ category }: { category: MarketGoodsCategory }) => {
  const { display_name, img_transparent, img_url, is_ranking, cate_id } = category;
  if (is_ranking) {
    return (
      <PressArea onPress={() => Navigator.to('ROUTES_SHOP_RANKING', { cate_id })} style={[styles.cell, styles.ranking]}>
        <Text numberOfLines={2} style={styles.rankingName}>
          {display_name}
        </Text>
        <ImageExtra source={img_url} resizeMode="contain" style={styles.rankingPicture} />
        <View style={styles.arrow}>
          <ZIcon type={GLYPHS.right} size={8 * scale} color={Theme.color_background} />
        </View>
      </PressArea>
    );
  }
  return (
    <PressArea onPress={() => openSubCategory(category)} style={[styles.cell, styles.goods]}>
      <ImageExtra source={img_transparent} resizeMode="contain" style={styles.picture} />
      <Text numberOfLines={2} style={styles.name}>
        {display_name}
      </Text>
    </PressArea>
  );
};

/** As many as fill the screen. */
const WAITING = IN_ROW * Math.ceil(Theme.SCREEN_HEIGHT / (92 * scale));

export const WaitingCells = () => (
  <SkeletonPage>
    <Skeleton style={styles.waiting}>
      <SkeletonLine weights={26} style={styles.waitingTitle} />
      {Array.from({ length: WAITING }, (_, index) => (
        <SkeletonBlock key={index} style={styles.cell} />
      ))}
    </Skeleton>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  cell: {
    width: 77 * scale,
    height: 92 * scale + (Theme.isEnlarged ? 12 : 0),
    marginLeft: 8 * scale,
    marginBottom: 8,
    borderRadius: 8,
    overflow: 'hidden',
  },
  waiting: { flexDirection: 'row', flexWrap: 'wrap' },
  waitingTitle: { width: '100%', height: 44, justifyContent: 'center' },
  goods: { alignItems: 'center', backgroundColor: Theme.color_background_gray },
  picture: { width: 56 * scale, height: 56 * scale, marginTop: 6 * scale },
  name: {
    marginTop: 4 * scale,
    paddingHorizontal: 2,
    fontSize: 10,
    lineHeight: 12,
    fontWeight: '700',
    textAlign: 'center',
    color: Theme.color_theme_darker,
  },
  ranking: { padding: 6 * scale, backgroundColor: Theme.color_tip_bg },
  rankingName: { fontSize: 13, lineHeight: 17, fontWeight: '700', color: Theme.color_tips },
  rankingPicture: { position: 'absolute', left: 6 * scale, bottom: 4 * scale, width: 48 * scale, height: 48 * scale },
  arrow: {
    position: 'absolute',
    right: 6 * scale,
    bottom: 6 * scale,
    width: 12 * scale,
    height: 12 * scale,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6 * scale,
    backgroundColor: Theme.color_tips,
  },
});
