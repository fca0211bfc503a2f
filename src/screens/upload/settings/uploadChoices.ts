import type { UploadTool } from '@/framework/api/records/upload';
import { Channel } from '@/framework/config/enums/shareLog';
import { EDistribType, EUploadTool } from '@/framework/config/enums/uploadTools';
import { chosenTool, type UploadMode, type UploadPlatformSetting } from '@/parts/upload/UploadPlatformSetting';

const defaultChannels: readonly number[] = [Channel.taobao, Channel.pinduoduo, Channel.kuaishou, Channel.douyin];

/** The shop platforms that can be set up here: "101,103" from the remote configuration. */
export const supportedChannels = (codes?: string): readonly number[] =>
  codes ? codes.split(',').map(Number) : defaultChannels;

/** Only one tool can upload goods directly, without letting the user check them first. */
export const modesFor = (setting: UploadPlatformSetting): readonly UploadMode[] =>
  chosenTool(setting)?.name === EUploadTool.CJDZ
    ? setting.upload_types
    : setting.upload_types.filter(({ value }) => value !== EDistribType.DIRECT);

/** The chosen mode, or editing where none is chosen that the tool offers. */
export const modeOf = (setting: UploadPlatformSetting): UploadMode | undefined => {
  const offered = modesFor(setting);
  const find = (type?: EDistribType) => offered.find(({ value }) => value === type);
  return find(setting.upload_type) ?? find(EDistribType.EDIT);
};

export const withTool = (setting: UploadPlatformSetting, { id }: UploadTool): UploadPlatformSetting => {
  const changed = { ...setting, tool_id: id };
  return { ...changed, upload_type: modeOf(changed)?.value ?? setting.upload_type };
};
