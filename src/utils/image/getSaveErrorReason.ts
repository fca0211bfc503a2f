/** What phones say. For a file in the app's own folder that can't be written there is no other reason. */
const FULL =
  /空间不足|ENOSPC|no space|not enough space|quota|storage full|PHPhotosErrorDomain\D*3305|failed to (write|create the file)|writing image data/i;

/** Why a picture or video couldn't be written on the phone, where the user can do something about it. */
export const getSaveErrorReason = (error: unknown): string =>
  FULL.test(String(error)) ? '手机存储空间不足，请清理后再试' : '';
