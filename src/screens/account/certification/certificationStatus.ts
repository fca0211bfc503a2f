import type { ImageSourcePropType } from 'react-native';
import enterprise_certification from '@/components/vosk-img/enterprise_certification.png';
import enterprise_certification_fail from '@/components/vosk-img/enterprise_certification_fail.png';
import enterprise_certification_success from '@/components/vosk-img/enterprise_certification_success.png';
import personal_certification from '@/components/vosk-img/personal_certification.png';
import personal_certification_fail from '@/components/vosk-img/personal_certification_fail.png';
import personal_certification_success from '@/components/vosk-img/personal_certification_success.png';
import { CERTIFICATION_STATUS } from '@/framework/config/enums/orders';

const { underReview, fail, success } = CERTIFICATION_STATUS;

export const CERTIFICATION_STATUS_MAP: Readonly<Record<number, string>> = {
  [underReview]: '待审核',
  [fail]: '实名未通过',
  [success]: '已实名',
};

const personal: Readonly<Record<number, ImageSourcePropType>> = {
  [underReview]: personal_certification,
  [fail]: personal_certification_fail,
  [success]: personal_certification_success,
};

const enterprise: Readonly<Record<number, ImageSourcePropType>> = {
  [underReview]: enterprise_certification,
  [fail]: enterprise_certification_fail,
  [success]: enterprise_certification_success,
};

/** The background of a certification; `type` is 0 for a person, 1 for an enterprise. */
export const cardPicture = (type: 0 | 1, status: number): ImageSourcePropType | undefined =>
  (type === 0 ? personal : enterprise)[status];

export const certificationName = (type?: 0 | 1): string => (type === 0 ? '个人认证' : '企业认证');

/** What the user can expect or do. */
export const CERTIFICATION_ADVICE: Readonly<Record<number, string>> = {
  [underReview]: '工作人员会在3个工作日内完成审核',
  [success]: '如需修改认证 或 取消认证,请联系官方客服进行申请。',
};
