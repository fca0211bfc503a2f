import { promptChoice } from '../promptChoice';
import type { SheetOutcome, SystemShare } from './types';

const promptShare = async (what: string): Promise<SheetOutcome> =>
  (await promptChoice(`系统分享：${what}`, ['分享'])) === undefined ? 'cancelled' : 'shared';

/** Browsers on computers have no share sheet: the developer chooses the outcome in a dialog. */
export const systemShare = {
  text: (text) => promptShare(text),
  pictures: (files) => promptShare(`${files.length}张图片`),
} satisfies SystemShare;
