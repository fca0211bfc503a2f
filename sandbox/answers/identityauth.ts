/*
 * Handles the proof of identity of persons and enterprises. A client first gets upload keys from
 * getOSSSTS, stores its photos, may have a card checked, and then sends the form, which is
 * accepted only if the photos are found in storage. Kind 0 is the personal certification and kind
 * 1 that of an enterprise, each with its own status.
 */
import { CERTIFICATION_STATUS } from '@/framework/config/enums/orders';
import type { CertificationForm, CertificationRecord } from '@/framework/api/records/wallet';
import type { Account } from '../world/accounts';
import { certificationOf, requestCertification } from '../world/certifications';
import { READING, STORAGE, storedObject } from '../world/objectStorage';
import { issueKeys } from '../world/temporaryKeys';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';
import { signedIn, type Answers } from './answer';

/** The sandbox accepts every identity card: it only checks that the photo was uploaded. */
const isStored = (world: World, address: string): boolean =>
  storedObject(world, address.slice(READING.length + 1)) !== undefined;

const checkForm = (world: World, { type, realName, idCard, file }: CertificationForm): void => {
  // A personal form needs exactly two photos, the other kind four, so a personal form with three
  // is refused. The file names are looked up in storage as they are, unlike the full addresses
  // that isStored shortens first.
  const isComplete = realName !== '' && idCard !== '' && file.length === (type === 0 ? 2 : 4);
  const areStored = file.every(({ fileName }) => storedObject(world, fileName) !== undefined);
  if (!isComplete || !areStored) refuse('资料不完整');
};

/**
 * An account without a certification of this kind has no record, which counts as not submitted.
 */
const statusOf = (world: World, user: Account, kind: 0 | 1) =>
  certificationOf(world, user, kind)?.status ?? CERTIFICATION_STATUS.noSubmit;

export const identityauth: Answers<'identityauth'> = {
  getCertification: (world, { type }, caller) =>
    certificationOf(world, signedIn(caller), Number(type) === 1 ? 1 : 0) ?? ({} as CertificationRecord),
  getCertificationStatus: (world, _params, caller) => ({
    personal_status: statusOf(world, signedIn(caller), 0),
    enterprise_status: statusOf(world, signedIn(caller), 1),
  }),
  getOSSSTS: (world, _params, caller) => {
    // Called for its check alone, so that no keys are issued before it has passed.
    signedIn(caller);
    const dir = 'identity/';
    return { host: STORAGE, dir, domain: READING, ...issueKeys(world, dir) };
  },
  addCertification: (world, form, caller) => {
    // Must come before the request, since a refused form may not leave a certification behind.
    checkForm(world, form);
    requestCertification(world, signedIn(caller), form);
  },
  updateCertification: (world, form, caller) => {
    checkForm(world, form);
    requestCertification(world, signedIn(caller), form);
  },
  checkIdCard: (world, { image }, caller) => {
    const { id, real_name, nick } = signedIn(caller);
    // The number ends in the account's id, which makes it differ between accounts. The nickname
    // steps in while the real name is empty.
    return { success: isStored(world, image), is_fake: false, idcard: `330106199408${id}`, name: real_name || nick };
  },
  checkIdCardReverse: (world, { image }) => ({ success: isStored(world, image), is_fake: false, is_effective: true }),
};
