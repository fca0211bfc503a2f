import type { PlaceholderProps, PlaceholderType } from '../../../components/page/Placeholder';
import { Navigator } from '../../../framework/navigation/Navigator';

interface Situation {
  type: PlaceholderType;
  title: string;
  /** What was searched for. */
  keyword?: string;
  /** Present where filters keep the others away. */
  onShowAll?: () => unknown;
}

const NOTHING = '没有找到相关的搜索结果';

/** In place of follows: the way to where there is something to follow. */
export const nothingFollowed = ({ type, title, keyword, onShowAll }: Situation): PlaceholderProps => {
  if (onShowAll) return { type, title: NOTHING, buttonText: '看看全部', buttonOnPress: () => void onShowAll() };
  if (keyword) return { type, title: NOTHING };
  const toMarket = (): void => void Navigator.backToTab('Market');
  return { type, title, buttonText: '随便逛逛', buttonOnPress: toMarket };
};
