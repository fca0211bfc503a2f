import type { ChatCustomData } from '@/framework/api/records/chat';

/** For what another person's message brings: nothing but texts and numbers can be shown. */
export const textOf = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

/**
 * The app's own data of a message, as JSON text or as an object; undefined when it can't be read. The chat service
 * carries it as the sender wrote it, whoever that is.
 */
export const readCustomData = (data: unknown): ChatCustomData | undefined => {
  const fields = typeof data === 'string' ? parse(data) : data;
  if (typeof fields !== 'object' || fields === null) return undefined;
  const { type, title, goodsImageUrl, price, gid, zdid } = fields as Record<string, unknown>;
  return {
    type: textOf(type) as ChatCustomData['type'],
    title: textOf(title),
    goodsImageUrl: textOf(goodsImageUrl),
    price: textOf(price) === undefined ? undefined : (price as number),
    gid: textOf(gid),
    zdid: textOf(zdid),
  };
};
