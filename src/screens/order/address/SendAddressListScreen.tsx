import { Text } from 'react-native';
import { FootButton } from '@/components/form/FootButton';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { SwipeToDelete } from '@/components/list/SwipeToDelete';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import type { Address } from '@/framework/api/records/address';
import { Navigator } from '@/framework/navigation/Navigator';
import type { SenderDetail } from '@/utils/order/request/SenderDetail';
import { PagedList } from '@/parts/list/PagedList';
import { withLoadingToast } from '@/utils/common/withLoadingToast';
import { AddressBook } from './book/AddressBook';
import { deleteAddresses } from './book/changeAddresses';
import { SenderItem } from './SenderItem';

/** Whose name stands on the parcels of an order: the dropship team's, or one of the buyer's own. */
export default class SendAddressListScreen extends SafeStateScreen<ScreenProps<'ROUTES_SEND_ADDRESS_LIST'>> {
  private senders = new AddressBook('sender');

  private choose = (sender: SenderDetail): void => {
    this.navigationParams.onSelectSender?.(sender);
    Navigator.back();
  };

  private chooseTeam = (): void => {
    const { id, returnContact, returnPhone, ...team } = this.navigationParams.team ?? {};
    this.choose({
      id: id === undefined ? undefined : String(id),
      name: returnContact || '',
      mobile: returnPhone || '',
      address: team.returnAddress,
      selfPickupLocation: team.selfPickupLocation,
      selfPickupLocUrl: team.selfPickupLocUrl,
    });
  };

  private renderRow = ({ item }: { item: Address }) => {
    const { id, name, mobile, address, isDefault } = item;
    return (
      <SwipeToDelete rowKey={id} onDelete={() => withLoadingToast(() => deleteAddresses([id]), '删除失败')}>
        <SenderItem
          name={name}
          mobile={mobile}
          isDefault={Boolean(isDefault)}
          onPress={() => this.choose({ id, name, mobile, address })}
          onEdit={() => Navigator.to('ROUTES_SEND_ADDRESS_EDIT', { type: 'edit', addressInfo: item })}
        />
      </SwipeToDelete>
    );
  };

  override render() {
    const { returnContact, returnPhone } = this.navigationParams.team ?? {};
    return (
      <Screen headerTitle="选择发货人">
        <PagedList
          pages={this.senders}
          waiting={<WaitingRows height={57} lines={[64]} />}
          whenEmpty={<Text style={styles.none}>还没有自己的发货人</Text>}
          header={
            <>
              <Text style={styles.band}>我是个人买家</Text>
              <SenderItem
                name={`${returnContact || ''}(代发默认)`}
                mobile={returnPhone || ''}
                onPress={this.chooseTeam}
              />
              <Text style={styles.band}>我是分销商、淘宝卖家</Text>
            </>
          }
          renderItem={this.renderRow}
        />
        <FootButton text="新建发货人" onPress={() => Navigator.to('ROUTES_SEND_ADDRESS_EDIT', { type: 'create' })} />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  band: { ...Theme.commonStyles.info_text, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8 },
  none: { ...Theme.commonStyles.font_tip_sm, paddingVertical: 24, textAlign: 'center' },
});
