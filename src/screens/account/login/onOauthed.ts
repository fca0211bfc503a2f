import { Toast } from '../../../components/overlay/Toast';
import type { OauthUser } from '../../../framework/api/records/user';
import { Navigator } from '../../../framework/navigation/Navigator';
import { ROUTES } from '../../../framework/navigation/routeNames';
import { handleLogged } from './handleLogged';
import { loginBackHandler } from './leaveLogin';

/** Who somebody is at another firm; each firm fills its own fields. */
export interface OauthInfo {
  qq_open_id?: string;
  wechat_open_id?: string;
  wechat_union_id?: string;
  tb_user_id?: string;
  apple_open_id?: string;
  access_token?: string;
}

export type OauthType = 'qq' | 'wechat' | 'wangwang' | 'apple';

export type Oauthed = Partial<OauthUser>;

/** After an outside login: signs the user in, or sends those without a phone number to bind one. */
export const onOauthed = (type: OauthType, oauthInfo: OauthInfo, userInfo: Oauthed = {}, replace = false): void => {
  if (userInfo.is_bind_tel) {
    void handleLogged({ data: userInfo as OauthUser });
    Toast.success('登录成功', 1);
    loginBackHandler();
    return;
  }
  if (userInfo.is_bind_account) void handleLogged({ data: userInfo as OauthUser });
  const open = replace ? Navigator.replace : Navigator.to;
  open(ROUTES.ROUTES_USER_BIND_UP, { oauthInfo, userInfo, type });
};
