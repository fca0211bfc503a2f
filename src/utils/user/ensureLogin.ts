import { goNextWithAuthed } from './goNextWithAuthed';

/** For actions that are silently skipped when the login is closed: `if (await ensureLogin()) …`. */
export const ensureLogin = async (): Promise<boolean> => {
  try {
    await goNextWithAuthed();
    return true;
  } catch (error) {
    console.log('登录未完成', error);
    return false;
  }
};
