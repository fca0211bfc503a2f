import { AppState } from 'react-native';

/** Milliseconds that WeChat has to answer once the user is back. Often it never does. */
const RETURN_WAIT = 1000;

const SILENCE = { errCode: -1, errStr: 'unknow' };

/** Resolves with WeChat's answer, or as cancelled if there is none soon after the user has come back. */
export const resolveOnReturn = <Answer>(request: Promise<Answer>): Promise<Answer | typeof SILENCE> =>
  new Promise((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const changes = AppState.addEventListener('change', (state) => {
      clearTimeout(timer);
      if (state !== 'active') return;
      timer = setTimeout(() => {
        changes.remove();
        resolve(SILENCE);
      }, RETURN_WAIT);
    });
    const end = (): void => {
      clearTimeout(timer);
      changes.remove();
    };
    request.finally(end).then(resolve, reject);
  });
