import { toFailure } from '../../../components/edit/failure';
import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { UserInfo } from '../../../framework/api/records/user';
import type { OneField } from '../routes';
import { childKey } from '../../../framework/store/stateKey';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Store } from '../../../framework/store/Store';
import { isNickNameValid, isPhoneNumber } from '../../../utils/validators/Validators';
import { backHandler } from '../login/exitLogin';

type ContactKey = 'nick' | 'phone' | 'qq' | 'wangwang_contact';

interface ContactField extends Pick<OneField, 'inputPlaceholder' | 'tips' | 'maxLength' | 'keyboard'> {
  title: string;
  key: ContactKey;
  /** What is wrong with a text, in words for the user. */
  check?: (text: string) => string | undefined;
}

const NICK_LENGTH = 32;
const NICK_RULE = `限制${NICK_LENGTH}个字符，只能输入英文、数字、中文、下划线`;

/** A buyer's contact details. */
export const contactFields: readonly ContactField[] = [
  {
    title: '昵称',
    key: 'nick',
    inputPlaceholder: '请输入您的昵称',
    tips: NICK_RULE,
    maxLength: NICK_LENGTH,
    check: (text) => (text.length > NICK_LENGTH || !isNickNameValid(text) ? `昵称${NICK_RULE}` : undefined),
  },
  {
    title: '手机号',
    key: 'phone',
    inputPlaceholder: '请输入您的手机号',
    maxLength: 11,
    keyboard: 'numeric',
    check: (text) => (isPhoneNumber(text) ? undefined : '请输入正确的11位手机号'),
  },
  { title: 'QQ', key: 'qq', inputPlaceholder: '请输入您的QQ号', keyboard: 'numeric' },
  { title: '旺旺', key: 'wangwang_contact', inputPlaceholder: '请输入您的旺旺号' },
];

/** The platform replaces all contact details at once. */
const contactsWith = (user: UserInfo, key: ContactKey, text: string) => {
  const { real_name = '', nick = '', phone = '', qq = '', wangwang_contact = '' } = user;
  const wangwang = key === 'wangwang_contact' ? text : wangwang_contact;
  return { real_name, nick, phone, qq, wangwang, [key]: text };
};

/** Saves what was typed for one field, and closes the form once the platform has it. */
export const saveContact = async ({ key, check }: ContactField, text: string): Promise<void> => {
  const error = check?.(text);
  if (error) return Toast.info(error);
  Toast.loading('处理中', 10);
  try {
    await ApiClient.user.postUserInfo(contactsWith(Store.get(STATEKEYS.USER_INFO) ?? {}, key, text));
  } catch (error) {
    const { msg, code = '' } = toFailure(error);
    return Toast.fail(msg || `修改联系方式失败 ${code}`);
  }
  Store.update(childKey(STATEKEYS.USER_INFO, key), text);
  Toast.hide();
  backHandler('ROUTES_USER_PERSIONAL_INFO');
  return undefined;
};
