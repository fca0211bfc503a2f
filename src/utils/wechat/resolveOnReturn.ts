import { AppState } from 'react-native';

/** How long WeChat has to report once the user is back. It often never does. */
const RETURN_WAIT = 1000;

const SILENCE = { errCode: -1, errStr: 'unknow' };

/** Resolves with WeChat's answer, or as cancelled soon after the user has come back without one. */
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
