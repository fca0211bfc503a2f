import { get } from './entry';

/** `pic_url` is missing for a text that contains no goods. */
type TaobaoGoods = { success: boolean; pic_url?: string; title?: string; price?: string };

/** Finds the goods for a text copied in the Taobao app. */
export const kouling = {
  taokouling: get<{ kouling: string }, TaobaoGoods>('/taokouling/decrypt?host=kouling', 5195),
};
