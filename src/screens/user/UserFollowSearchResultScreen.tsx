import type { ReactNode } from 'react';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import { Navigator } from '@/framework/navigation/Navigator';
import { FollowFactoryList } from './follows/FollowFactoryList';
import { FollowGoodsList } from './follows/goods/FollowGoodsList';
import { FollowShopList } from './follows/stalls/FollowShopList';

interface State {
  keyword: string;
}

const renderResult = (type: string | undefined, keyword: string): ReactNode => {
  switch (type) {
    case 'goods':
      return <FollowGoodsList keyword={keyword} />;
    case 'shop':
      return <FollowShopList keyword={keyword} />;
    case 'factory':
      return <FollowFactoryList keyword={keyword} />;
    default:
      return null;
  }
};

const back = (): void => Navigator.back();

/** What a search in the user's follows has found. */
export default class UserFollowSearchResultScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_USER_FOLLOW_SEARCH_RESULT'>,
  State
> {
  private searched = this.navigationParams.keyword ?? '';

  override state: State = { keyword: this.searched };

  private clear = async (): Promise<void> => {
    await this.setStateSafelySync({ keyword: '' });
    this.page.to('ROUTES_SEARCH_ENTRY_FOLLOWS', { keyword: '' });
  };

  override render() {
    const { keyword } = this.state;
    return (
      <Screen>
        <HeaderSearchBand
          type="tab"
          backButton="right"
          textInputProps={{ value: keyword }}
          onInputPress={back}
          showClearButton={keyword !== ''}
          clearCallback={() => void this.clear()}
        />
        {renderResult(this.navigationParams.type, this.searched)}
      </Screen>
    );
  }
}
