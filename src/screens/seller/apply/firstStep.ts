import type { MarketSelectArea } from '@/components/sheet/marketRows';
import type { StoredShopApplication } from '@/framework/api/records/seller';
import { phoneDigits } from '@/utils/validators/digits';
import { isInValidText, isPhoneNumber } from '@/utils/validators/Validators';
import type { ApplyError, ApplyField } from './ApplyField';

type FirstKey = 'address' | 'dangkou_no' | 'shop_name' | 'contact_name' | 'contact_phone';

/** The stall's location and the responsible person. */
export interface FirstStep extends Record<FirstKey, string> {
  /** Site, market and floor. */
  area: readonly MarketSelectArea[];
}

export const firstFields: readonly ApplyField<FirstKey>[] = [
  { title: '详细地址', key: 'address' },
  { title: '店铺号', key: 'dangkou_no' },
  { title: '店铺名', key: 'shop_name', maxLength: 32 },
  { title: '负责人姓名', key: 'contact_name', maxLength: 32 },
  { title: '负责人手机', key: 'contact_phone', clean: phoneDigits, keyboardType: 'phone-pad' },
];

const areaOf = (rejected?: StoredShopApplication): MarketSelectArea[] => {
  if (!rejected?.zdid || !rejected.market_id || !rejected.floor_id) return [];
  const { site_name, site_id, market_name, market_id, floor_name, floor_id } = rejected;
  return [
    { areaName: site_name, id: site_id },
    { areaName: market_name, id: market_id },
    { areaName: floor_name, id: floor_id },
  ];
};

/** Starts from the rejected application, if there is one. */
export const initialFirstStep = (rejected?: StoredShopApplication): FirstStep => ({
  area: areaOf(rejected),
  address: rejected?.address ?? '',
  dangkou_no: rejected?.dangkou_no ?? '',
  shop_name: rejected?.shop_name ?? '',
  contact_name: rejected?.contact_name ?? '',
  contact_phone: rejected?.contact_phone ?? '',
});

const AREA_LEVELS = 3;

export const isFirstStepComplete = (step: FirstStep): boolean =>
  step.area.length === AREA_LEVELS && firstFields.every(({ key }) => step[key].trim() !== '');

export const validateFirstStep = (step: FirstStep): ApplyError<FirstKey> | undefined => {
  if (step.area.length !== AREA_LEVELS) return { text: '请选择正确的店铺所在地' };
  if (!isPhoneNumber(step.contact_phone)) return { key: 'contact_phone', text: '手机号格式不对' };
  if (firstFields.some(({ key }) => isInValidText(step[key]))) return { text: "不能输入'<','>'等非法字符", time: 1.5 };
  return undefined;
};
