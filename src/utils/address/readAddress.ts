import { findRegion } from './findRegion';
import type { Region } from '../../framework/api/records/address';

export interface ReadAddress {
  name: string;
  phone: string;
  /** Province, city and district, as far as the text tells. */
  regions: Region[];
  details: string;
}

/** A mobile number, also with the extension of a virtual one, or a landline. */
const MOBILE = /(?:\+?86[-\s]?)?(1[3-9]\d)[-\s]?(\d{4})[-\s]?(\d{4})(?:\s?[-－转]\s?(\d{2,6}))?(?!\d)/;
const LANDLINE = /(0\d{2,3}[-\s]?\d{7,8})(?!\d)/;
const LABELS =
  /(?:收货人|收件人|联系人|姓名|手机号码?|手机|联系电话|电话|所在地区|地区|详细地址|收货地址|地址|邮编)(?:姓名)?\s*[:：]\s*/g;
const PARTS = /[\n,，;；、|]+|\s{2,}/;

const cut = (text: string, pattern: RegExp): string[] =>
  text
    .split(pattern)
    .map((part) => part.trim())
    .filter(Boolean);

const phoneIn = (text: string): { phone: string; rest: string } => {
  const pattern = MOBILE.test(text) ? MOBILE : LANDLINE;
  const [, start = '', middle = '', end = '', extension] = pattern.exec(text) ?? [];
  const phone = `${start}${middle}${end}`.replaceAll(/\s/g, '');
  return { phone: extension ? `${phone}-${extension}` : phone, rest: text.replace(pattern, '\n') };
};

const isName = (text: string): boolean =>
  /^[\u4E00-\u9FA5·]{2,6}$|^[a-zA-Z][a-zA-Z .]{1,19}$/.test(text) &&
  !/[省市区县镇乡村路街号楼栋幢室店层座]$/.test(text);

/** What somebody sent in a chat: name, phone and place in any order, with or without labels. */
export const readAddress = (text: string): ReadAddress => {
  const { phone, rest: others } = phoneIn(text);
  const rest = others.replace(LABELS, '\n');
  const place = findRegion(rest);
  const before = cut(rest.slice(0, place?.start ?? 0), PARTS).flatMap((part) => cut(part, /\s+/));
  const after = cut(rest.slice(place?.end ?? 0), PARTS);

  const early = before.find(isName);
  // Behind the place, the name is the last word.
  const words = cut(after.join('\n'), /\s+/);
  const late = early === undefined && words.length > 1 ? words.findLast(isName) : undefined;
  const details = after.map((part) => (late ? part.replace(late, '').trim() : part)).filter(Boolean);
  return {
    name: early ?? late ?? '',
    phone,
    regions: place?.regions ?? [],
    details: details.join(' '),
  };
};
