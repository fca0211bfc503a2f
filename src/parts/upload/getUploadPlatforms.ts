import { Toast } from '@/components/overlay/Toast';
import type { UploadUrlEntry } from '@/framework/api/records/shareLog';
import type { OnekeySetting } from '@/framework/api/records/upload';
import { toastFailure } from '@/utils/common/toastFailure';
import { getUploadSettingsFromCache, setUploadSettingToCache } from './rememberedTools';
import type { UploadPlatformSetting } from './UploadPlatformSetting';
import { getUserOneKeySettings } from './uploadSettings';

type Choice = Pick<UploadPlatformSetting, 'tool_id' | 'upload_type'>;

const isSame = (one: Choice, other: Choice): boolean =>
  one.tool_id === other.tool_id && one.upload_type === other.upload_type;

/**
 * The valid choice if the phone remembers a tool: a different one on the server is newer and wins. If the server has
 * none, the phone's counts.
 */
const resolveChoice = (remembered: OnekeySetting, onServer: UploadPlatformSetting): Choice => {
  if (onServer.tool_id === undefined || isSame(remembered, onServer)) return remembered;
  const { channel, tool_id, upload_type } = onServer;
  setUploadSettingToCache({ channel, tool_id, upload_type });
  return onServer;
};

const fetchSetting = async ({ channel }: UploadUrlEntry): Promise<UploadPlatformSetting | undefined> => {
  const [onServer] = await getUserOneKeySettings({ channel: Number(channel) });
  if (!onServer) return undefined;
  const remembered = getUploadSettingsFromCache().find((setting) => String(setting.channel) === String(channel));
  if (!remembered) return onServer;
  const { tool_id, upload_type } = resolveChoice(remembered, onServer);
  const tools = onServer.tools.filter((tool) => tool.id === tool_id);
  return tools.length > 0 ? { ...onServer, tool_id, upload_type, tools } : { ...onServer, tool_id: undefined };
};

/**
 * The tools for one shop platform. A remembered tool is returned alone, so that the user isn't asked again, unless it
 * is no longer available. Undefined after a failure, whose error has been shown.
 */
export const getUploadPlatforms = async (entry: UploadUrlEntry): Promise<UploadPlatformSetting | undefined> => {
  // The toast blocks the sheet, so that no other platform can be chosen meanwhile.
  Toast.loading('加载中');
  try {
    const setting = await fetchSetting(entry);
    Toast.hide();
    return setting;
  } catch (error) {
    toastFailure(error, '获取上传平台选项失败');
    return undefined;
  }
};
