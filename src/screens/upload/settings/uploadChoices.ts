import type { UploadTool } from '../../../framework/api/records/upload';
import { Channel } from '../../../framework/config/enums/shareLog';
import { EDistribType, EUploadTool } from '../../../framework/config/enums/uploadTools';
import { chosenTool, type UploadMode, type UploadPlatformSetting } from '../../../parts/upload/UploadPlatformSetting';

const defaultChannels: readonly number[] = [Channel.taobao, Channel.pinduoduo, Channel.kuaishou, Channel.douyin];

/** The shop platforms that can be set up here: "101,103" from the remote configuration. */
export const supportedChannels = (codes?: string): readonly number[] =>
  codes ? codes.split(',').map(Number) : defaultChannels;

/** Only one tool can upload goods directly, without letting the user check them first. */
export const modesFor = (setting: UploadPlatformSetting): readonly UploadMode[] =>
  chosenTool(setting)?.name === EUploadTool.CJDZ
    ? setting.upload_types
    : setting.upload_types.filter(({ value }) => value !== EDistribType.DIRECT);

export const withTool = (setting: UploadPlatformSetting, { id, name }: UploadTool): UploadPlatformSetting => {
  const isTooDirect = name === EUploadTool.VOSK && setting.upload_type === EDistribType.DIRECT;
  return { ...setting, tool_id: id, upload_type: isTooDirect ? EDistribType.EDIT : setting.upload_type };
};
