import { requireOptionalNativeModule } from 'expo';
import { applicationId } from 'expo-application';
import { cacheDirectory, createDownloadResumable, getContentUriAsync, getInfoAsync } from 'expo-file-system/legacy';
import { Linking } from 'react-native';
import type { UpdateModule } from './types';

const GRANT_READ = 1;

/** The module that expo-intent-launcher puts into the build. Its own code is mostly names of settings pages. */
interface IntentLauncher {
  startActivity: (action: string, params: { data: string; type: string; flags: number }) => Promise<unknown>;
}

export const updateModule = {
  openUpdateURL: (url) => Linking.openURL(url),

  toAppStore: () => Linking.openURL(`market://details?id=${applicationId}`),

  download: async (url, name, onProgress) => {
    const report = ({
      totalBytesWritten,
      totalBytesExpectedToWrite,
    }: {
      totalBytesWritten: number;
      totalBytesExpectedToWrite: number;
    }) => onProgress(Math.floor((totalBytesWritten / totalBytesExpectedToWrite) * 100));
    const result = await createDownloadResumable(url, `${cacheDirectory}${name}`, {}, report).downloadAsync();
    if (result?.status !== 200) throw new Error(`Download ended with ${result?.status}`);
    return result.uri;
  },

  md5Of: async (path) => {
    const info = await getInfoAsync(path, { md5: true });
    if (!info.exists || !info.md5) throw new Error('No digest');
    return info.md5;
  },

  installApk: async (path) => {
    const data = await getContentUriAsync(path);
    const type = 'application/vnd.android.package-archive';
    const launcher = requireOptionalNativeModule<IntentLauncher>('ExpoIntentLauncher');
    if (!launcher) throw new Error('Nothing here installs apps');
    await launcher.startActivity('android.intent.action.VIEW', { data, type, flags: GRANT_READ });
  },
} satisfies UpdateModule;
