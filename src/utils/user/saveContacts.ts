import { ApiClient } from '@/framework/api/ApiClient';
import type { User } from '@/framework/api/records/user';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { updateUserInfo } from './updateUserInfo';

type Contacts = Pick<User, 'real_name' | 'nick' | 'phone' | 'birthday' | 'qq' | 'wangwang_contact'>;

/**
 * Changes some of the user's contact details. The others go along, as the platform may empty what it doesn't get. It
 * calls the contact name at Wangwang `wangwang`. Another phone may have changed them meanwhile.
 */
export const saveContacts = async (changes: Partial<Contacts>): Promise<void> => {
  await updateUserInfo();
  const known = { ...Store.get(STATEKEYS.USER_INFO), ...changes };
  const { real_name = '', nick = '', phone, birthday, qq = '', wangwang_contact: wangwang = '' } = known;
  await ApiClient.user.postUserInfo({ real_name, nick, phone, birthday, qq, wangwang, ...changes });
  Store.merge(STATEKEYS.USER_INFO, changes);
};
