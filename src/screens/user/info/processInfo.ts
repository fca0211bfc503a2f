import type { ImageSourcePropType } from 'react-native';
import default_avatar from '@/components/vosk-img/default_avatar.png';
import type { OwnStall, OwnStallRow, StallApplicationRow, StallAudit } from '@/framework/api/records/seller';
import type { UserInfo } from '@/framework/api/records/user';
import { EIdentityAuth, EIdentityAuthMap } from '@/framework/config/enums/goods';

/** A role that the user can act in: themselves, or a stall that is open or applied for. */
export type RoleRecord = UserInfo | OwnStallRow | StallApplicationRow | OwnStall;
export type StallRecord = Exclude<RoleRecord, UserInfo>;

type Avatar = string | ImageSourcePropType;

/** A role as it is shown. */
export type RoleInfo =
  | { type: 'user'; name: string; avatar: Avatar; identityAuth: NonNullable<UserInfo['identity_auth']> }
  | { type: 'shop'; name: string; avatar: Avatar; valid_type?: StallAudit };

export const isStall = (record: RoleRecord): record is StallRecord =>
  Boolean(('sid' in record && record.sid) || ('apply_id' in record && record.apply_id));

export const processInfo = (record?: RoleRecord): RoleInfo => {
  if (record && isStall(record)) {
    return { type: 'shop', name: record.shop_name || '', avatar: default_avatar, valid_type: record.is_audited };
  }
  if (!record?.id) return { type: 'user', name: '未登录', avatar: default_avatar, identityAuth: {} };
  const { nick, account, avatar, identity_auth: identityAuth = {} } = record;
  return { type: 'user', name: nick || account || '', avatar: avatar || default_avatar, identityAuth };
};

/** The kind of seller that the user has declared; "买家中心" for a buyer without a declaration. */
export const identityText = ({ type, remark }: NonNullable<UserInfo['identity_auth']>): string => {
  if (!type) return '买家中心';
  if (type === EIdentityAuth.other) return remark || '其他卖家';
  return EIdentityAuthMap.get(type) ?? '';
};
