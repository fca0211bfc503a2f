/*
 * Carries out one update and reports each outcome through the optional callbacks. On iOS it just
 * opens the update's address; elsewhere `downloadApk` runs download, hash check and installation
 * in that order. `apkFilePath` links these steps, so `checkMD5` and `installApk` need a finished
 * download.
 */
import { updateModule } from '@/platform/update';
import * as Theme from '../theme/Theme';
import { isVersionOOD } from './isVersionOOD';
import type { UpdateInfo } from './shouldUpdate';

export interface UpdateCallbacks {
  onClose?: () => void;
  onDownloadStart?: () => void;
  onDownloadProgress?: (percent: number) => void;
  onDownloadEnd?: () => void;
  onDownloadError?: (error: unknown) => void;
  onApkInvalid?: () => void;
  onSuccess?: () => void;
  onApkInstallError?: () => void;
}

const DIGEST_TRIES = 3;

/** Downloads an update, checks its MD5 hash and passes it to the installer. */
export class UpdateController {
  static isVersionOOD = isVersionOOD;

  /**
   * Stays true until the hash check and the installer call are over, and makes `doUpdate` ignore
   * further calls meanwhile.
   */
  isDownloading = false;
  apkFilePath = '';

  constructor(
    private versionInfo: UpdateInfo & { appName?: string },
    private options: UpdateCallbacks = {},
  ) {}

  doUpdate = async (): Promise<void> => {
    if (Theme.isIOS) await this.updateIOS();
    else if (!this.isDownloading) await this.downloadApk();
  };

  updateIOS = async (): Promise<void> => {
    // A failure to open the address is ignored, so `onClose` follows either way.
    await updateModule.openUpdateURL(this.versionInfo.url ?? '').catch(() => undefined);
    this.options.onClose?.();
  };

  downloadApk = async (): Promise<void> => {
    const { url = '', appName = 'Quenzal' } = this.versionInfo;
    const { onDownloadStart, onDownloadProgress, onDownloadEnd, onDownloadError } = this.options;
    this.isDownloading = true;
    try {
      onDownloadStart?.();
      this.apkFilePath = await updateModule.download(url, `${appName}.apk`, (percent) => onDownloadProgress?.(percent));
      // Reports the end even if the last progress value was lower.
      onDownloadProgress?.(100);
      onDownloadEnd?.();
      if (await this.checkMD5()) await this.installApk();
    } catch (error) {
      // Damaged files and installer errors don't arrive here: `checkMD5` and `installApk` report
      // them through callbacks of their own.
      onDownloadError?.(error);
    } finally {
      this.isDownloading = false;
    }
  };

  /** An update whose hash can't be calculated counts as damaged. */
  checkMD5 = async (): Promise<boolean> => {
    const { md5 } = this.versionInfo;
    if (!md5) return true;
    const own = await this.getApkMD5(this.apkFilePath).catch(() => '');
    const isValid = own.trim().toLowerCase() === md5.trim().toLowerCase();
    if (!isValid) this.options.onApkInvalid?.();
    return isValid;
  };

  getApkMD5 = async (path: string): Promise<string> => {
    // Ends by returning a hash or by throwing the third error; the first two lead straight to
    // another try.
    for (let tried = 1; ; tried += 1) {
      try {
        return await updateModule.md5Of(path);
      } catch (error) {
        if (tried === DIGEST_TRIES) throw error;
      }
    }
  };

  /**
   * Uses the file that is already there, so it can be called again without a new download.
   */
  installApk = async (): Promise<void> => {
    try {
      await updateModule.installApk(this.apkFilePath);
      this.options.onSuccess?.();
    } catch {
      this.options.onApkInstallError?.();
    }
  };
}
