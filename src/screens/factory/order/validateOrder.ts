import { isInValidText, isPhoneNumber } from '@/utils/validators/Validators';
import { fields, type FieldKey, type OrderField, type OrderValues } from './fields';

export const CONSENT = '同意将订单信息公开，让工厂主动联系你';

export type OrderErrors = Readonly<Partial<Record<FieldKey, string>>>;

const isCount = (text: string): boolean =>
  /^\d+$/.test(text.trim()) && Number(text) > 0 && Number.isSafeInteger(Number(text));

/** `Number` would also read "0x10". */
const isPrice = (text: string): boolean => /^[\d.]+$/.test(text.trim()) && Number.isFinite(Number(text));

const rules: Partial<Record<FieldKey, (text: string) => string | undefined>> = {
  count: (text) => (isCount(text) ? undefined : '订购量格式错误'),
  expectedPrice: (text) => (isPrice(text) ? undefined : '预计单价格式错误'),
  contactNumber: (text) => (isPhoneNumber(text) ? undefined : '手机号格式不对'),
  contactCode: (text) => (/^\S{6}$/.test(text) ? undefined : '验证码格式错误'),
};

const errorOf = ({ key, isRequired }: OrderField, text: string): string | undefined => {
  if (text.trim() === '') return isRequired ? '请填写' : undefined;
  return rules[key]?.(text) ?? (isInValidText(text) ? "不能输入'<','>'等非法字符" : undefined);
};

/** What is wrong with each field. */
export const validateOrder = (values: OrderValues): OrderErrors =>
  Object.fromEntries(
    fields.flatMap((field) => {
      const error = errorOf(field, values[field.key]);
      return error ? [[field.key, error]] : [];
    }),
  );
