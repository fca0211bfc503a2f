import type { UserInfo } from '@/framework/api/records/user';
import type { Move } from '@/framework/navigation/ScreenParams';

export interface SecurityRow {
  title: string;
  extraInfo: string;
  /** Begins a new group. */
  topOffset?: boolean;
  /** Where the row leads; a code is sent first for "code", and people choose one of several "ways". */
  leadsTo: Move | { code: string } | { ways: Readonly<Record<string, Move>> };
}

const bound = (what: string, value: string | undefined): Pick<SecurityRow, 'title' | 'extraInfo'> =>
  value ? { title: `修改${what}`, extraInfo: value } : { title: `绑定${what}`, extraInfo: '绑定' };

const secret = (what: string, isSet: boolean): Pick<SecurityRow, 'title' | 'extraInfo'> =>
  isSet ? { title: `修改${what}`, extraInfo: '修改' } : { title: `设置${what}`, extraInfo: '设置' };

const bindPhone: Move = ['ROUTES_ACCOUNT_PHONE_BINDUP_INPUT', {}];

const enterPassword: Move = ['ROUTES_UPDATE_PASSWORD_CHECK'];

/** Of those who can sign in by another service, only they know whether they have a password. */
const enterOrBind = { ways: { 用当前密码修改: enterPassword, '没有密码，先绑定手机': bindPhone } };

const hasOtherLogin = (user: UserInfo): boolean =>
  Boolean(user.is_active_qq || user.is_active_wechat || user.is_active_wangwang || user.is_active_apple);

/** The rows of the security menu for a user, and where they lead. */
export const securityRows = ({ tel = '', email = '', has_pay_password = false, ...user }: UserInfo): SecurityRow[] => [
  {
    ...bound('手机账号', tel),
    leadsTo: tel ? ['ROUTES_ACCOUNT_PHONE_UPDATE_OLD_PHONE_INPUT', { payload: tel }] : bindPhone,
  },
  {
    ...bound('密保邮箱', email),
    leadsTo: [email ? 'ROUTES_EMAIL_UPDATE_OLD_EMAIL_INPUT' : 'ROUTES_EMAIL_BINDUP_INPUT', { payload: email }],
  },
  {
    ...secret('登录密码', Boolean(tel) || !hasOtherLogin(user)),
    topOffset: true,
    leadsTo: (tel && { code: tel }) || (hasOtherLogin(user) ? enterOrBind : enterPassword),
  },
  {
    ...secret('支付密码', Boolean(has_pay_password)),
    leadsTo: has_pay_password
      ? ['ROUTES_PAYMENT_PW_CHANGE_ENTRY']
      : ['ROUTES_PAYMENT_PASSWORD_RESET', { phone: tel, firstTime: true }],
  },
  { title: '关联第三方账号', extraInfo: '关联', topOffset: true, leadsTo: ['ROUTES_ACCOUNT_CONNECT'] },
  { title: '注销账号', extraInfo: ' ', topOffset: true, leadsTo: ['ROUTES_ACCOUNT_CANCELLATION'] },
];
