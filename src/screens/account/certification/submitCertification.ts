import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { CertificationForm } from '../../../framework/api/records/wallet';
import { toastFailure } from '../../../utils/common/toastFailure';

/** Hands a form in: with an id it takes the place of a refused one. Tells whether the platform has it. */
export const submitCertification = async (form: CertificationForm, id?: string): Promise<boolean> => {
  Toast.loading('加载中');
  try {
    await (id
      ? ApiClient.identityauth.updateCertification({ ...form, id })
      : ApiClient.identityauth.addCertification(form));
    Toast.hide();
    return true;
  } catch (error) {
    toastFailure(error, '请求失败');
    return false;
  }
};
