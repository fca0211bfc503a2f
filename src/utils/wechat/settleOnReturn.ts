import { AppState } from 'react-native';
import type { WechatShareResult } from '../../platform/wechat/types';

/** How long WeChat has to report once the user is back. It often never does. */
const RETURN_WAIT = 1000;

/** Settles with WeChat's answer, or as cancelled soon after the user has come back without one. */
export const settleOnReturn = (share: Promise<WechatShareResult>): Promise<WechatShareResult> =>
  new Promise((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const changes = AppState.addEventListener('change', (state) => {
      clearTimeout(timer);
      if (state !== 'active') return;
      timer = setTimeout(() => {
        changes.remove();
        resolve({ errCode: -1, errStr: 'unknow' });
      }, RETURN_WAIT);
    });
    const end = (): void => {
      clearTimeout(timer);
      changes.remove();
    };
    share.finally(end).then(resolve, reject);
  });
