import { Button } from '@/components/form/Button';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import * as Theme from '@/components/theme/Theme';
import type { GoodsView } from '@/parts/goods/list/GoodsPages';
import { GoodsWaterfall } from '@/parts/goods/list/GoodsWaterfall';
import type { LongListOptions } from '@/parts/list/LongList';
import { pagedState } from '@/parts/list/pagedState';
import { searchImage } from '@/utils/image/searchImage';
import type { PictureGoods } from './PictureGoods';

interface Props extends Pick<LongListOptions, 'onScroll'> {
  goods: PictureGoods;
  view: GoodsView;
  onRetry: () => unknown;
  /** Given when filters are active. */
  onShowAll?: () => unknown;
}

/** The goods that look like the picture. A pull at the top opens the picture instead of refreshing. */
export const PictureGoodsList = ({ goods, view, onRetry, onShowAll, onScroll }: Props) => (
  <GoodsWaterfall
    {...pagedState(goods, view, {
      onRefresh: onRetry,
      waiting: <LoadingScreen loadingInfo="努力搜索中" style={styles.page} />,
      whenEmpty: {
        type: 'item',
        title: '没有搜索到与图片相似的宝贝',
        titleStyle: styles.title,
        extra: (
          <Button onPress={onShowAll ?? (() => searchImage())} style={styles.button} childrenStyle={styles.buttonText}>
            {onShowAll ? '看看全部' : '重新上传'}
          </Button>
        ),
      },
    })}
    onRefresh={undefined}
    goods={view.rows}
    onScroll={onScroll}
  />
);

const styles = Theme.createStyle({
  page: { minHeight: 0.6 * Theme.SCREEN_HEIGHT },
  title: { maxWidth: 280 },
  button: { width: 120, height: 32, borderColor: Theme.color_theme },
  buttonText: { fontSize: 14, color: Theme.color_theme },
});
