import { settings } from './settings';

export const EPrivacyType = {
  USER_AGREEMENT: 'user_agreement',
  PRIVACY_POLICY: 'privacy_policy',
} as const;

export type EPrivacyType = (typeof EPrivacyType)[keyof typeof EPrivacyType];

const pages: Record<EPrivacyType, { title: string; id: string }> = {
  user_agreement: { title: '《用户服务协议》', id: '202007021707101274' },
  privacy_policy: { title: '《隐私政策》', id: '202507301507313810' },
};

export const privacyDocument = (type: EPrivacyType): { title: string; url: string } => {
  const { title, id } = pages[type];
  return { title, url: `${settings.newsHost}/wap/faq/detail?id=${id}` };
};
