import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { SafeStateScreen } from '@/components/base/SafeStateScreen';
import { FootButton } from '@/components/form/FootButton';
import { HeaderButton } from '@/components/header/HeaderButton';
import { SwipeToDelete } from '@/components/list/SwipeToDelete';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import type { WithdrawAccount } from '@/framework/api/records/wallet';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { PullPage } from '@/parts/list/PullPage';
import { Resource } from '@/parts/loading/Resource';
import { loadAccounts } from './withdraw/loadAccounts';
import { WithdrawAccountRow } from './withdraw/WithdrawAccountRow';

const add = (): void => Navigator.to('ROUTES_USER_WITHDRAW_ACCOUNT_EDIT', { type: 'add' });

const storedAccounts = (): WithdrawAccount[] => Store.get(STATEKEYS.USER_WITHDRAW_ACCOUNTS) ?? [];

/** The accounts that the buyer can withdraw to. */
@Store.connect(STATEKEYS.USER_WITHDRAW_ACCOUNTS)
export default class UserWithdrawAccountsScreen extends SafeStateScreen {
  private accountsResource = new Resource(loadAccounts, {
    value: storedAccounts().length > 0 ? storedAccounts() : undefined,
    failureWords: '获取提现账号失败',
  });

  override componentDidMount(): void {
    this.connect(this.accountsResource);
  }

  /** The empty state is shown only once the accounts are loaded. */
  private renderEmpty(): ReactElement {
    if (this.accountsResource.view.isLoading) return <WaitingRows height={76} picture={38} isRound lines={[24, 44]} />;
    if (Store.get(STATEKEYS.USER_WITHDRAW_ACCOUNTS)) return <Placeholder type="noData" title="暂无提现账号" />;
    return <Placeholder type="networking" buttonOnPress={() => this.accountsResource.refresh()} />;
  }

  private renderAccount = (account: WithdrawAccount) => {
    const { id: accountId } = account;
    const remove = (): void => Navigator.to('ROUTES_USER_WITHDRAW_ACCOUNT_EDIT', { type: 'delete', accountId });
    return (
      <SwipeToDelete key={accountId} rowKey={accountId} onDelete={remove}>
        <WithdrawAccountRow
          account={account}
          onPress={() => Navigator.to('ROUTES_USER_WITHDRAW_DEPOSIT', { accountId })}
        />
      </SwipeToDelete>
    );
  };

  override render() {
    const { isLoading, isRefreshing } = this.accountsResource.view;
    const accounts = storedAccounts();
    const isEmpty = accounts.length === 0;
    return (
      <Screen
        headerTitle="选择提现账号"
        headerProps={{
          headerRight: <HeaderButton onPress={add}>添加</HeaderButton>,
        }}
      >
        <Text style={styles.tip}>目前仅支持提现至支付宝账号</Text>
        <PullPage isRefreshing={isRefreshing && !isEmpty} onRefresh={() => this.accountsResource.refresh()}>
          {isEmpty && this.renderEmpty()}
          {accounts.map(this.renderAccount)}
        </PullPage>
        {isEmpty && !isLoading && <FootButton text="立即添加" onPress={add} />}
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  tip: { ...Theme.commonStyles.font_tip_sm, paddingHorizontal: 16, paddingVertical: 10 },
});
