import type { CertificationFile } from '@/framework/api/records/wallet';
import { CERTIFICATION_STATUS } from '@/framework/config/enums/orders';
import type { accountRoutes } from '@/screens/account/routes';
import type { AreaOpenings } from './AreaOpenings';

const PHONE = '13800000001';
const EMAIL = 'xiaoman@example.com';

const papers = ([1, 2, 3, 4] as const).map((type): CertificationFile => ({
  type,
  fileName: `identity/${type}`,
  fileSuffix: 'jpg',
  domain: '',
}));

const form = { realName: '林小满', idCard: '330106199408110021', enterpriseName: '', registrationNo: '' };

export const accountOpenings = (): AreaOpenings<keyof typeof accountRoutes> => ({
  ROUTES_ACCOUNT_LOGIN_VERIFY: { type: 'login', mobilePhone: PHONE },
  ROUTES_ALI_LOGIN: { uri: '/pages/wap/faq/index' },
  ROUTES_USER_BIND_UP: { oauthInfo: { qq_open_id: '1' }, userInfo: { nick: '小满' }, type: 'qq' },
  ROUTES_ACCOUNT_PHONE_BINDUP_VERIFY: { phone: PHONE },
  ROUTES_ACCOUNT_PHONE_UPDATE_VERIFY: { phone: PHONE },
  ROUTES_ACCOUNT_PHONE_UPDATE_OLD_PHONE_VERIFY: { phone: PHONE },
  ROUTES_EMAIL_BINDUP_VERIFY: { email: EMAIL },
  ROUTES_EMAIL_UPDATE_VERIFY: { email: EMAIL },
  ROUTES_EMAIL_UPDATE_OLD_EMAIL_VERTIFY: { email: EMAIL },
  ROUTES_UPDATE_PASSWORD_CONFIRM: { oldPassword: 'tavo123' },
  ROUTES_SET_PASSWORD_SUBMIT_VERIFY: { phone: PHONE },
  ROUTES_SET_PASSWORD_CONFIRM: { passKey: '1', phone: PHONE },
  ROUTES_RETRIEVE_PW_VERIFY: { login_id: PHONE },
  ROUTES_RETRIEVE_PW_SUBMIT: { login_id: PHONE, passKey: '1' },
  ROUTES_PAYMENT_PW_CHANGE_INPUT: { oldPassword: '000000' },
  ROUTES_PAYMENT_PW_CHANGE_CONFIRM: { oldPassword: '000000', password: '000001' },
  ROUTES_CONNECT_ACCOUNT_WEBVIEW: { uri: '/pages/wap/faq/index' },
  ROUTES_USER_DATA_CHANGE: { title: '昵称', inputValue: '小满女装店' },
  ROUTES_CANCELLATION_RESULT: { code: 1, msg: '还有未完成的订单' },
  ROUTES_USER_CERTIFICATION_DETAIL: {
    info: { ...form, id: '1', type: 0, file: papers, status: CERTIFICATION_STATUS.success, reason: '' },
  },
  ROUTES_PERSONAL_CERTIFICATION_BASIC: { files: papers, idCard: { name: form.realName, number: form.idCard } },
  ROUTES_ENTERPRISE_CERTIFICATION_BASIC: { files: papers },
  ROUTES_ACCOUNT_HELPERS_DETAIL: { item: { id: 1, title: '收不到验证码怎么办？' } },
});
