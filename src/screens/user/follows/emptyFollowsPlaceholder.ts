import type { PlaceholderProps, PlaceholderType } from '@/components/page/Placeholder';
import { Navigator } from '@/framework/navigation/Navigator';

interface Options {
  type: PlaceholderType;
  title: string;
  /** What was searched for. */
  keyword?: string;
  /** Present if filters hide other follows. */
  onShowAll?: () => unknown;
}

const NO_RESULTS = '没有找到相关的搜索结果';

/** The empty state of a list of follows, with a button to where there is something to follow. */
export const emptyFollowsPlaceholder = ({ type, title, keyword, onShowAll }: Options): PlaceholderProps => {
  if (onShowAll) return { type, title: NO_RESULTS, buttonText: '看看全部', buttonOnPress: () => void onShowAll() };
  if (keyword) return { type, title: NO_RESULTS };
  const toMarket = (): void => void Navigator.backToTab('Market');
  return { type, title, buttonText: '随便逛逛', buttonOnPress: toMarket };
};
