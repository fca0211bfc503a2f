import { View } from 'react-native';
import { SafeStateScreen } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import wallet_bills from '@/components/vosk-img/wallet_bills.png';
import wallet_certified from '@/components/vosk-img/wallet_certified.png';
import wallet_charge from '@/components/vosk-img/wallet_charge.png';
import wallet_withdraw from '@/components/vosk-img/wallet_withdraw.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { PullPage } from '@/parts/list/PullPage';
import { Resource } from '@/parts/loading/Resource';
import { withLoadingToast } from '@/utils/common/withLoadingToast';
import { BalanceHead } from './balance/BalanceHead';
import { confirmTransfer, transferOldBalance, suggestTransfer } from './balance/transferOldBalance';
import { openWithdrawal } from './balance/openWithdrawal';
import { certificationText, fetchCertification, loadWallet } from './balance/wallet';
import { WalletRow } from './balance/WalletRow';
import { walletStyles } from './walletStyles';

const oldBalance = (): number => Store.get(STATEKEYS.USER_COUNT)?.oldBalance ?? 0;

/** The buyer's wallet: its balance and what can be done with it. */
@Store.connect(STATEKEYS.USER_WITHDRAW_ACCOUNTS)
export default class UserBalanceScreen extends SafeStateScreen {
  private wallet = new Resource(() => this.load(), { failureWords: '获取账户信息失败' });
  /** It changes on a page above this one, and by its review. */
  private certification = new Resource(fetchCertification, { reloadAfter: 'a moment' });

  override componentDidMount(): void {
    this.connect(this.wallet);
    this.connect(this.certification);
  }

  private load = async (): Promise<void> => {
    await loadWallet();
    if (oldBalance() > 0 && this.page.isInSight()) suggestTransfer(this.transfer);
  };

  private refresh = (): void => {
    void this.wallet.refresh();
    void this.certification.reload();
  };

  /** Reloads the wallet in any case. */
  private transfer = async (): Promise<void> => {
    await withLoadingToast(transferOldBalance, '转移余额失败', '转移中');
    await this.wallet.reload();
  };

  private renderRows() {
    const hasNoAccount = Store.get(STATEKEYS.USER_WITHDRAW_ACCOUNTS)?.length === 0;
    const certification = this.certification.view.value;
    const rows = [
      { icon: wallet_withdraw, title: '提现', value: hasNoAccount ? '未添加' : undefined, onPress: openWithdrawal },
      { icon: wallet_charge, title: '充值', onPress: () => Navigator.to('ROUTES_USER_CHARGE') },
      { icon: wallet_bills, title: '账单', onPress: () => Navigator.to('ROUTES_BILL_LIST') },
      {
        icon: wallet_certified,
        title: '实名认证',
        value: certification && certificationText(certification),
        onPress: () => Navigator.to('ROUTES_USER_CERTIFICATION_LIST'),
      },
    ];
    return rows.map((row, index) => <WalletRow key={row.title} isFirst={index === 0} {...row} />);
  }

  override render() {
    return (
      <Screen barStyle="light-content" headerTitle="我的钱包" headerProps={redHeader} style={styles.page}>
        <PullPage isRefreshing={this.wallet.view.isRefreshing} onRefresh={this.refresh}>
          <View style={styles.ground}>
            <View style={styles.disc} />
            <View style={[styles.disc, styles.smallDisc]} />
          </View>
          <BalanceHead
            onTransfer={() => confirmTransfer(oldBalance(), this.transfer)}
            onRetry={this.wallet.view.failure ? this.wallet.refresh : undefined}
          />
          <View style={[walletStyles.card, styles.rows]}>{this.renderRows()}</View>
        </PullPage>
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  red: { backgroundColor: Theme.color_theme },
  title: { color: Theme.color_background },
  page: { backgroundColor: Theme.color_background_gray },
  // Ends behind the card.
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 210,
    overflow: 'hidden',
    backgroundColor: Theme.color_theme,
  },
  disc: {
    position: 'absolute',
    top: 8,
    right: -64,
    width: 250,
    height: 250,
    borderRadius: 125,
    backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.08),
  },
  smallDisc: { top: 70, width: 170, height: 170 },
  rows: { marginTop: 0 },
});

const redHeader = { style: styles.red, titleStyle: styles.title, backIconColor: Theme.color_background };
