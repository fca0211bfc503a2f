/*
 * Keeps each account's certifications and plays their review without a timer. A request stores the
 * time at which its review ends, and the first reading from then on settles the outcome and writes
 * it into the stored record.
 */
import type { CertificationForm, CertificationRecord } from '@/framework/api/records/wallet';
import { CERTIFICATION_STATUS } from '@/framework/config/enums/orders';
import type { Account } from './accounts';
import { areaOf, type World } from './World';

type Kind = CertificationForm['type'];
type StoredCertification = CertificationRecord & { id: string; reviewedAt: number };

/** Seconds that a review takes here. */
const REVIEW_TIME = 20;
/**
 * A real or enterprise name that contains this word makes the review fail.
 */
const REFUSED_NAME = '拒绝';

const certifications = areaOf((_world: World, _user: Account) => new Map<Kind, StoredCertification>());

/** A user's certification of one kind, with the current state of its review. */
export const certificationOf = (world: World, user: Account, kind: Kind): CertificationRecord | undefined => {
  const kept = certifications(world, user).get(kind);
  // Submitted at 1000, a request is still under review at 1019 and settled at 1020. Settled ones
  // return unchanged.
  if (!kept || kept.status !== CERTIFICATION_STATUS.underReview || world.clock.now() < kept.reviewedAt) return kept;
  const isRefused = [kept.realName, kept.enterpriseName].some((name) => name.includes(REFUSED_NAME));
  return Object.assign(kept, {
    status: isRefused ? CERTIFICATION_STATUS.fail : CERTIFICATION_STATUS.success,
    reason: isRefused ? '证件照片不清晰，请重新上传' : '',
  });
};

/** Submits a new certification, or a refused one again. */
export const requestCertification = (world: World, user: Account, form: CertificationForm): void => {
  // The review calls `includes` on the enterprise name, so it must be text even if the form has
  // none.
  const { registrationNo = '', enterpriseName = '' } = form;
  // Replaces the earlier certification of this kind, whatever its status.
  certifications(world, user).set(form.type, {
    ...form,
    registrationNo,
    enterpriseName,
    id: `${user.id}${form.type}`,
    status: CERTIFICATION_STATUS.underReview,
    reason: '',
    reviewedAt: world.clock.now() + REVIEW_TIME,
  });
};
