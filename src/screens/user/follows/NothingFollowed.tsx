import { Placeholder, type PlaceholderType } from '../../../components/page/Placeholder';
import { Navigator } from '../../../framework/navigation/Navigator';
import { ROUTES } from '../../../framework/navigation/routeNames';
import { FILL } from './fill';

interface Props {
  type: PlaceholderType;
  /** Something was searched for. */
  isSearch: boolean;
  title: string;
}

const toMarket = (): void => void Navigator.backToTab(ROUTES.ROUTES_TAB_MARKET);

/** In place of follows: the way to where there is something to follow. */
export const NothingFollowed = ({ type, isSearch, title }: Props) =>
  isSearch ? (
    <Placeholder type={type} title="没有找到相关的搜索结果" style={FILL} />
  ) : (
    <Placeholder type={type} title={title} buttonText="随便逛逛" buttonOnPress={toMarket} style={FILL} />
  );
