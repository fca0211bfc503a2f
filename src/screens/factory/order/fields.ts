import type { TextInputProps } from 'react-native';
import { digitsOf, phoneDigits } from '@/utils/validators/digits';

export type FieldKey =
  | 'category'
  | 'count'
  | 'expectedPrice'
  | 'deliveryDate'
  | 'demandArea'
  | 'expiryDate'
  | 'contacts'
  | 'contactNumber'
  | 'contactCode'
  | 'remark';

export type OrderValues = Readonly<Record<FieldKey, string>>;

export interface OrderField {
  key: FieldKey;
  title: string;
  subTitle?: string;
  isRequired?: boolean;
  /** Chosen, not typed. */
  isDate?: boolean;
  hasSmsButton?: boolean;
  /** Lines of a long text. */
  lines?: number;
  /** What is kept of a typed or pasted text. */
  clean?: (text: string) => string;
  input?: Pick<TextInputProps, 'placeholder' | 'keyboardType' | 'maxLength' | 'autoComplete' | 'textContentType'>;
}

/** The fields in their order; those in one row stand side by side where there is room. */
export const fieldRows: readonly (readonly OrderField[])[] = [
  [
    {
      key: 'category',
      title: '订购类目',
      isRequired: true,
      input: { placeholder: '请输入（比如：女T恤、女牛仔裤等）' },
    },
  ],
  [
    { key: 'count', title: '订购量', subTitle: '(件数)', isRequired: true, input: { keyboardType: 'numeric' } },
    { key: 'expectedPrice', title: '预期单价', subTitle: '(元)', input: { keyboardType: 'numeric' } },
  ],
  [
    { key: 'deliveryDate', title: '交货日期', isDate: true },
    { key: 'demandArea', title: '要求地区' },
  ],
  [
    { key: 'expiryDate', title: '有效期限', isRequired: true, isDate: true },
    { key: 'contacts', title: '联系人', isRequired: true, input: { maxLength: 32 } },
  ],
  [
    {
      key: 'contactNumber',
      title: '联系方式',
      subTitle: '(手机)',
      isRequired: true,
      hasSmsButton: true,
      clean: phoneDigits,
      input: { keyboardType: 'phone-pad', autoComplete: 'tel', textContentType: 'telephoneNumber' },
    },
  ],
  [
    {
      key: 'contactCode',
      title: '验证码',
      isRequired: true,
      clean: (text) => digitsOf(text, 6),
      input: { autoComplete: 'one-time-code', textContentType: 'oneTimeCode' },
    },
  ],
  [{ key: 'remark', title: '详细要求', isRequired: true, lines: 6, input: { maxLength: 500 } }],
];

export const fields = fieldRows.flat();

export const emptyOrder = Object.fromEntries(fields.map(({ key }) => [key, ''])) as OrderValues;
