import { promptChoice } from '../standIn';
import type { SheetOutcome, SystemShare } from './types';

const ask = async (what: string): Promise<SheetOutcome> =>
  (await promptChoice(`系统分享：${what}`, ['分享'])) === undefined ? 'cancelled' : 'shared';

/** Browsers on computers have no such sheet: the person before it answers. */
export const systemShare = {
  text: (text) => ask(text),
  pictures: (files) => ask(`${files.length}张图片`),
} satisfies SystemShare;
