import { goNextWithAuthed } from './goNextWithAuthed';

/** False if the login is closed. For what counts wherever people are by then, such as a favourite; else `withLogin`. */
export const ensureLogin = async (): Promise<boolean> => {
  try {
    await goNextWithAuthed();
    return true;
  } catch (error) {
    console.log('登录未完成', error);
    return false;
  }
};
