import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { friendlyTipsForError } from '../common/friendlyTipsForError';

/** The names of the purposes of bills. The absent key stands for all of them. */
export interface BusinessMaps {
  businessMap: Map<string | undefined, string>;
  typeMap: Map<number | string | undefined, string>;
  isSimple: false;
}

const CACHE = { maxCacheTimes: 3, expire: 300 };

export const getBusinessMap = async (): Promise<Partial<BusinessMaps>> => {
  try {
    const { data } = await ApiClient.pay.queryBusiness({ isSimple: false }, { cache: CACHE });
    return {
      businessMap: new Map([[undefined, '全部'], ...data.business.map(({ id, name }) => [id, name] as const)]),
      typeMap: new Map([[undefined, '全部'], ...data.statement.map(({ type, name }) => [type, name] as const)]),
      isSimple: false,
    };
  } catch (error) {
    const { code = '' } = error as { code?: number };
    Toast.info(friendlyTipsForError(error, `加载失败： ${code}`));
    return {};
  }
};
