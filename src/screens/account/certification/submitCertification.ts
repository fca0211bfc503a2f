import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { CertificationForm } from '../../../framework/api/records/wallet';
import { CERTIFICATION_STATUS } from '../../../framework/config/enums/orders';
import { sendOnce } from '../../../utils/common/sendOnce';
import { toastFailure } from '../../../utils/common/toastFailure';

/** The form opens only without a certification, or with a rejected one: any other is the one just submitted. */
const isSubmitted = async (type: CertificationForm['type']): Promise<boolean> => {
  const { data } = await ApiClient.identityauth.getCertification({ type: type === 0 ? '0' : '1' });
  return Boolean(data?.id) && data.status !== CERTIFICATION_STATUS.fail;
};

/** Submits a form; with an id it replaces a rejected one. True when the platform has it. */
export const submitCertification = async (form: CertificationForm, id?: string): Promise<boolean> => {
  Toast.loading('加载中');
  const send = sendOnce<unknown>(
    () =>
      id ? ApiClient.identityauth.updateCertification({ ...form, id }) : ApiClient.identityauth.addCertification(form),
    () => isSubmitted(form.type),
    `certification ${form.type}`,
  );
  try {
    await send();
    Toast.hide();
    return true;
  } catch (error) {
    toastFailure(error, '请求失败');
    return false;
  }
};
