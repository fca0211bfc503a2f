import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { Screen } from '../../components/page/Screen';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { GoodsResults } from './results/GoodsResults';

/** What a search for goods, stalls or factories has found. */
export default class SearchResultScreen extends SafeStateScreen<ScreenProps<'ROUTES_SEARCH_RESULT'>> {
  override render() {
    const params = this.props.route?.params ?? {};
    return (
      <Screen responsive targetStateKey={STATEKEYS.ITEMS_LIST_ACTIVE_ITEM}>
        <GoodsResults params={params} />
      </Screen>
    );
  }
}
