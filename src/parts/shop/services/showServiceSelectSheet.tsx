import { openSheet } from '@/components/overlay/openSheet';
import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import type { StallService } from '@/framework/api/records/dictionary';
import { API_HEADER } from '@/framework/config/enums/constants';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { toastFailure } from '@/utils/common/toastFailure';
import { ServicesSelectSheet, type ServiceIds } from './ServicesSelectSheet';

/** Usually the whole dictionary was loaded at the start. */
const getServices = async (): Promise<readonly StallService[] | undefined> => {
  const cached = Store.get(STATEKEYS.DICTIONARY_SERVICE);
  if (cached) return cached;
  Toast.loading('加载中');
  try {
    const { data } = await ApiClient.common.getDictionary({ key: 'service' }, API_HEADER.V2);
    const services = Array.isArray(data) ? data : data.service;
    Store.update(STATEKEYS.DICTIONARY_SERVICE, services);
    Toast.hide();
    return services;
  } catch (error) {
    toastFailure(error, '获取档口服务列表失败');
    return undefined;
  }
};

/** Lets a stall owner choose the services of the stall. Calls back only after a confirmation. */
export const showServiceSelectSheet = async (
  onConfirm: (ids: ServiceIds) => unknown,
  selectServices: ServiceIds = [],
): Promise<void> => {
  const services = await getServices();
  if (!services) return;
  const ids = await openSheet<ServiceIds>({ maskClosable: true, label: '档口服务' }, (close) => (
    <ServicesSelectSheet services={services} selectServices={selectServices} onClose={close} />
  ));
  if (ids) await onConfirm(ids);
};
