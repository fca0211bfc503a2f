/** What phones say. For a file in the app's own folder that can't be written there is no other reason. */
const FULL =
  /空间不足|ENOSPC|no space|not enough space|quota|storage full|PHPhotosErrorDomain\D*3305|failed to (write|create the file)|writing image data/i;

/** Whether something failed because the phone has no room left for it. */
export const isPhoneFull = (failure: unknown): boolean => FULL.test(String(failure));
