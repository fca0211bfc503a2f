import type { UserInfo } from '../../../framework/api/records/user';
import type { Move } from '../../../framework/navigation/ScreenParams';

export interface SecurityRow {
  title: string;
  extraInfo: string;
  /** Begins a new group. */
  topOffset?: boolean;
  /** Where the row leads; a code is sent first for "code". */
  leadsTo: Move | { code: string };
}

const bound = (what: string, value: string | undefined): Pick<SecurityRow, 'title' | 'extraInfo'> =>
  value ? { title: `修改${what}`, extraInfo: value } : { title: `绑定${what}`, extraInfo: '绑定' };

const secret = (what: string, isSet: boolean): Pick<SecurityRow, 'title' | 'extraInfo'> =>
  isSet ? { title: `修改${what}`, extraInfo: '修改' } : { title: `设置${what}`, extraInfo: '设置' };

const bindPhone: Move = ['ROUTES_ACCOUNT_PHONE_BINDUP_INPUT', {}];

/** The rows of the security menu for a user, and where they lead. */
export const securityRows = ({ tel = '', email = '', has_pay_password = false }: UserInfo): SecurityRow[] => [
  {
    ...bound('手机账号', tel),
    leadsTo: tel ? ['ROUTES_ACCOUNT_PHONE_UPDATE_OLD_PHONE_INPUT', { payload: tel }] : bindPhone,
  },
  {
    ...bound('密保邮箱', email),
    leadsTo: [email ? 'ROUTES_EMAIL_UPDATE_OLD_EMAIL_INPUT' : 'ROUTES_EMAIL_BINDUP_INPUT', { payload: email }],
  },
  {
    ...secret('登录密码', Boolean(tel)),
    topOffset: true,
    // Without a phone most people have no password that they could be asked for.
    ...(tel ? { leadsTo: { code: tel } } : { extraInfo: '需先绑定手机', leadsTo: bindPhone }),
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
