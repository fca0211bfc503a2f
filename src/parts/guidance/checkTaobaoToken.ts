import { ApiClient } from '../../framework/api/ApiClient';
import { clipboard } from '../../platform/clipboard';
import { showTaobaoTokenModal } from './TaobaoTokenModal';

/** The share text of a Taobao item is longer than this and contains a link. Other clipboard texts are ignored. */
const SHORTEST = 50;
const ADDRESS = /https?:\/\/\w/i;

/**
 * Offers an image search for a Taobao item whose share text was copied. True when the offer was shown and has closed.
 */
export const checkTaobaoToken = async (): Promise<boolean> => {
  try {
    const text = await clipboard.getLinkText();
    if (text.length < SHORTEST || !ADDRESS.test(text)) return false;
    const answer = await ApiClient.kouling.taokouling({ kouling: text }, { isThrowError: false });
    const item = answer?.data;
    if (!item?.success || !item.pic_url) return false;
    // Clears the text, so that it is offered only once.
    await clipboard.setText('');
    await showTaobaoTokenModal({ ...item, pic_url: item.pic_url });
    return true;
  } catch {
    return false;
  }
};
