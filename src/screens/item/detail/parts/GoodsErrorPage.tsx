import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import type { GoodsPage } from '../GoodsPage';

interface Props extends Pick<GoodsPage, 'isShopDetailFailed' | 'isGoodsNotExist'> {
  onReload: () => Promise<void>;
}

/** Stands in place of goods that can't be shown. */
export const GoodsErrorPage = ({ isShopDetailFailed, isGoodsNotExist, onReload }: Props) => {
  if (!isShopDetailFailed && !isGoodsNotExist) {
    return (
      <Placeholder
        type="item"
        title="获取宝贝数据失败"
        message="别紧张，试试看刷新页面"
        buttonText="重新加载"
        buttonOnPress={onReload}
        style={styles.page}
      />
    );
  }
  const reason = isShopDetailFailed ? '店铺不存在' : '不存在';
  return (
    <Placeholder
      type="item"
      title={`宝贝已被删除或${reason}`}
      titleStyle={styles.title}
      buttonText="返回"
      buttonOnPress={() => Navigator.back()}
      style={styles.page}
    />
  );
};

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  title: { maxWidth: '100%' },
});
