import type { User } from '@/framework/api/records/user';
import { linkWangwang } from '@/utils/user/linkWangwang';
import { linkApple, linkQQ, linkWechat } from './linkAccount';

type LinkFlag = Extract<keyof User, `is_active_${string}`>;

export interface AuthProvider {
  title: string;
  /** The field of the user's record that says whether an account is linked. */
  flag: LinkFlag;
  platform: 'qq' | 'wechat' | 'wangwang' | 'apple';
  color: string;
  link: () => Promise<void>;
}

export const qqProvider: AuthProvider = {
  title: 'QQ',
  flag: 'is_active_qq',
  platform: 'qq',
  color: '#1B63D1',
  link: linkQQ,
};

/** The third parties whose accounts can be used to sign in, besides QQ and Apple. */
export const authProviders: readonly AuthProvider[] = [
  { title: '微信', flag: 'is_active_wechat', platform: 'wechat', color: '#0B7A53', link: linkWechat },
  { title: '旺旺', flag: 'is_active_wangwang', platform: 'wangwang', color: '#B84A00', link: () => linkWangwang() },
];

export const appleProvider: AuthProvider = {
  title: '苹果',
  flag: 'is_active_apple',
  platform: 'apple',
  color: '#24272E',
  link: linkApple,
};
