import { ApiClient } from '@/framework/api/ApiClient';
import type { User } from '@/framework/api/records/user';
import { getDeviceChannel } from '@/framework/config/getDeviceChannel';
import { getUserIp } from '@/utils/user/getUserIp';
import type { OauthInfo, OauthType } from '../routes';

type Login = { data: User };

const identityFields = (type: Exclude<OauthType, 'apple'>, info: OauthInfo) => {
  const { qq_open_id = '', wechat_open_id = '', wechat_union_id, tb_user_id = '', access_token } = info;
  if (type === 'wechat') return { openId: wechat_open_id, union_id: wechat_union_id };
  return type === 'qq' ? { openId: qq_open_id, access_token } : { openId: tb_user_id };
};

/** Links a third-party account to the account of a phone number, and signs the user in. */
export const bindByPhone = async (type: OauthType, info: OauthInfo, phone: string, vcode: string): Promise<Login> => {
  if (type === 'apple') {
    const { apple_open_id = '', access_token = '' } = info;
    return ApiClient.account.postAppleOauthBindByPhone({
      openToken: access_token,
      openID: apple_open_id,
      phoneNumber: phone,
      verificationCode: vcode,
      channel: getDeviceChannel(),
      ip: await getUserIp(),
    });
  }
  const { data } = await ApiClient.account.postVcodeCheck({ phone, vcode });
  const { pass_key } = data;
  return ApiClient.account.postVcodeLogin({
    platform: type,
    type: 'app',
    phone,
    pass_key,
    ...identityFields(type, info),
  });
};
