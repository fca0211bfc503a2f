import { getChildRegions, regionPathTo } from '@/framework/config/regionTable';
import { addAddress, addressesOf, analyse, changeAddress, removeAddresses } from '../world/addresses';
import { pageOf } from '../world/paging';
import { refuse } from '../world/refuse';
import { signedIn, type Answers } from './answer';

export const addresses: Answers<'order_commonv2'> = {
  getAddresses: (world, query, caller) => {
    const { type, name = '', mobile = '' } = query;
    const found = addressesOf(world, signedIn(caller)).filter(
      (address) => address.type === type && address.name.includes(name) && address.mobile.includes(mobile),
    );
    return pageOf(found, query, (address) => ({ ...address }));
  },
  createAddress: (world, given, caller) => ({ ...addAddress(world, signedIn(caller), given) }),
  updateAddress: (world, given, caller) => {
    if (!changeAddress(world, signedIn(caller), given)) refuse('地址不存在');
  },
  deleteAddresses: (world, { ids }, caller) => removeAddresses(world, signedIn(caller), ids),
  analyseAddress: (_world, { address = '' }) => analyse(address),
  getAdministrativeRegion: (_world, { parentID = '0', ids }) => ({
    items: ids ? regionPathTo(ids).slice(-1) : [...getChildRegions(parentID)],
  }),
};
