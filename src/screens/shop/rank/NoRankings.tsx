import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import type { Rankings } from './rankings';

interface Props extends Pick<Rankings, 'failure'> {
  siteName: string;
  onRetry: () => void;
  /** Height of the header that lies over the page. */
  top?: number;
}

/** Shown if the site has no rankings, or if they couldn't be loaded. */
export const NoRankings = ({ failure, siteName, onRetry, top = 0 }: Props) => {
  const style = [styles.page, { paddingTop: top }];
  if (failure) return <Placeholder errorCode={failure.code} buttonOnPress={onRetry} style={style} />;
  return <Placeholder type="shop" title={`${siteName}站暂无排行榜`} style={style} />;
};

const styles = Theme.createStyle({ page: { flex: 1, justifyContent: 'flex-start' } });
