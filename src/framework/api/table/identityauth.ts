import type { CERTIFICATION_STATUS } from '@/framework/config/enums/orders';
import type { OssCredentials } from '../records/upload';
import { certificationRecord, type CertificationForm, type CertificationRecord } from '../records/wallet';
import { get, post, type NoData, type NoParams } from './entry';

type CertificationStates = { personal_status: CERTIFICATION_STATUS; enterprise_status: CERTIFICATION_STATUS };
type IdCard = { success: boolean; is_fake: boolean; idcard: string; name: string };
/** `is_effective`: the card hasn't expired. */
type IdCardReverse = { success: boolean; is_fake: boolean; is_effective: boolean };

/** Real-name certification. */
export const identityauth = {
  /** "0" personal, "1" enterprise. */
  getCertification: get<{ type: '0' | '1' }, CertificationRecord>(
    '/certification/get?host=identityauth',
    8863,
    certificationRecord,
  ),
  getCertificationStatus: get<NoParams, CertificationStates>('/certification/status?host=identityauth', 8872),
  getOSSSTS: get<NoParams, OssCredentials>('/file/getststoken?host=identityauth', 8877),
  addCertification: post<CertificationForm, NoData>('/certification/add?host=identityauth', 8881),
  updateCertification: post<CertificationForm & { id: string }, NoData>(
    '/certification/update?host=identityauth',
    8882,
  ),
  checkIdCard: post<{ image: string }, IdCard>('/file/auth/face?host=identityauth', 8883),
  checkIdCardReverse: post<{ image: string }, IdCardReverse>('/file/auth/back?host=identityauth', 8884),
};
