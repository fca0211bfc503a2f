import { Toast } from '../../../../components/overlay/Toast';
import { ApiClient } from '../../../../framework/api/ApiClient';
import type { Receiver } from '../../../../framework/api/records/address';
import { Store } from '../../../../framework/store/Store';
import { STATEKEYS } from '../../../../framework/store/stateKeys';
import { friendlyTipsForError } from '../../../../utils/common/friendlyTipsForError';

/** Not cached: addresses change on other screens and other phones. */
const fetchAddressList = async (): Promise<Receiver[]> => {
  try {
    const { data } = await ApiClient.order_commonv2.getAddresses({ type: 'receiver' });
    return data.items;
  } catch (error) {
    const { code = '' } = error as { code?: number };
    Toast.info(friendlyTipsForError(error, `获取收货地址失败, 请重试 ${code}`));
    return [];
  }
};

/** The default address, else the temporary one. */
export const firstReceiver = async (): Promise<Receiver | undefined> => {
  const addresses = await fetchAddressList();
  const temporary = Store.get(STATEKEYS.TEMP_ADDRESS);
  return addresses.find(({ isDefault }) => isDefault) ?? (temporary?.id ? temporary : undefined);
};
