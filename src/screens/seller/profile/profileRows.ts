import type { StallChange, StallField } from '@/framework/api/records/seller';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { isNumberOnly, isPhoneNumber } from '@/utils/validators/Validators';

type EditorOptions = Pick<
  ParamsOf<'ROUTES_USER_DATA_CHANGE'>,
  'inputPlaceholder' | 'inputType' | 'keyboard' | 'maxLength'
>;

export interface ProfileRow {
  title: string;
  field: 'dangkou_no' | 'address' | 'notice_desc' | 'qq' | 'wechat';
  form: EditorOptions;
}

/** Fields whose changes the platform reviews. */
export const reviewedRows: readonly ProfileRow[] = [
  { title: '店铺号', field: 'dangkou_no', form: { inputPlaceholder: '请输入店铺号' } },
  { title: '详细地址', field: 'address', form: { inputPlaceholder: '请输入店铺详细地址', inputType: 'area' } },
  {
    title: '店铺公告',
    field: 'notice_desc',
    form: { inputPlaceholder: '请输入档口公告(200个字内)', inputType: 'area', maxLength: 200 },
  },
];

export const isReviewed = (field: StallField): boolean =>
  field === 'market_id' || field === 'floor_id' || reviewedRows.some((row) => row.field === field);

/** Phone and Wangwang stand above these and have editors of their own. */
export const contactRows: readonly ProfileRow[] = [
  { title: 'QQ', field: 'qq', form: { inputPlaceholder: '请输入您的QQ号', keyboard: 'numeric' } },
  { title: '微信号', field: 'wechat', form: { inputPlaceholder: '请输入您的微信号' } },
];

/** What is wrong with a text, in words for the owner. */
export const validateText = ({ title, field }: ProfileRow, text: string): string | undefined => {
  if (isReviewed(field) && !text.trim()) return `${title}不能为空`;
  return field === 'qq' && !isNumberOnly(text) ? 'qq必须是纯数字' : undefined;
};

/** A stall has one phone number or two, kept in one text, or none yet. */
export const splitPhones = (phone?: string | null): [main: string, backup: string] => {
  const [main = '', backup = ''] = (phone ?? '').split('/');
  return [main, backup];
};

export const checkPhones = (main: string, backup: string): { error: string } | { change: StallChange } => {
  if (!main) return { error: '请输入主要手机号' };
  if (!isPhoneNumber(main)) return { error: '请输入正确的11位手机号' };
  if (backup && !isPhoneNumber(backup)) return { error: '请输入正确的11位备用手机号' };
  return { change: { field: 'phone', value: backup ? `${main}/${backup}` : main } };
};
