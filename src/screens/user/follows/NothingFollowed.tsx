import { Placeholder, type PlaceholderType } from '../../../components/page/Placeholder';
import { Navigator } from '../../../framework/navigation/Navigator';
import { ROUTES } from '../../../framework/navigation/routeNames';
import { FILL } from './fill';

interface Props {
  type: PlaceholderType;
  /** Something was searched for. */
  isSearch: boolean;
  title: string;
  /** Present where filters keep the others away. */
  onShowAll?: () => void;
}

const NOTHING = '没有找到相关的搜索结果';

const toMarket = (): void => void Navigator.backToTab(ROUTES.ROUTES_TAB_MARKET);

/** In place of follows: the way to where there is something to follow. */
export const NothingFollowed = ({ type, isSearch, title, onShowAll }: Props) => {
  if (onShowAll) {
    return <Placeholder type={type} title={NOTHING} buttonText="看看全部" buttonOnPress={onShowAll} style={FILL} />;
  }
  if (isSearch) return <Placeholder type={type} title={NOTHING} style={FILL} />;
  return <Placeholder type={type} title={title} buttonText="随便逛逛" buttonOnPress={toMarket} style={FILL} />;
};
