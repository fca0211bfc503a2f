import { toFailure } from '../../../components/edit/failure';
import { ApiClient } from '../../../framework/api/ApiClient';

export interface IdCard {
  name: string;
  number: string;
}

const UNREAD = '身份证识别失败';

/** What a recognition found, or what speaks against the photo. */
export type Verdict<Found> = { found: Found } | { objection: string };

const ask = async <Found>(look: () => Promise<Verdict<Found>>): Promise<Verdict<Found>> => {
  try {
    return await look();
  } catch (error) {
    return { objection: toFailure(error).msg || '请稍后重试' };
  }
};

/** Reads the front of an ID card. */
export const checkFront = (image: string): Promise<Verdict<IdCard>> =>
  ask<IdCard>(async () => {
    const { data } = await ApiClient.identityauth.checkIdCard({ image });
    if (!data.success) return { objection: UNREAD };
    if (data.is_fake || !data.idcard) return { objection: '请正确拍摄身份证原件' };
    return { found: { name: data.name, number: data.idcard } };
  });

/** The front of a legal person's card: name and number are typed. */
export const checkOwnersFront = (image: string): Promise<Verdict<true>> =>
  ask<true>(async () => {
    const { data } = await ApiClient.identityauth.checkIdCard({ image });
    if (!data.success) return { objection: UNREAD };
    return data.is_fake ? { objection: '请拍摄身份证原件' } : { found: true };
  });

export const checkBack = (image: string): Promise<Verdict<true>> =>
  ask<true>(async () => {
    const { data } = await ApiClient.identityauth.checkIdCardReverse({ image });
    if (!data.success) return { objection: UNREAD };
    if (data.is_fake) return { objection: '请拍摄身份证原件' };
    return data.is_effective ? { found: true } : { objection: '身份证已过期' };
  });
