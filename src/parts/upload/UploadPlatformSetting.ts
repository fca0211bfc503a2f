import type { OnekeyConfig, UploadTool } from '@/framework/api/records/upload';
import { Channel } from '@/framework/config/enums/shareLog';
import { EDistribTypeMap, type EDistribType } from '@/framework/config/enums/uploadTools';

export interface UploadMode {
  label: string;
  value: EDistribType;
}

/** The options for one shop platform, with the user's choice. */
export interface UploadPlatformSetting {
  channel: number;
  tool_id?: number;
  upload_type?: EDistribType;
  upload_types: readonly UploadMode[];
  /** The best first. */
  tools: readonly UploadTool[];
}

const withModes: readonly number[] = [
  Channel.taobao,
  Channel.taote,
  Channel.tianmao,
  Channel.pinduoduo,
  Channel.douyin,
  Channel.kuaishou,
];
const modes: readonly UploadMode[] = Array.from(EDistribTypeMap, ([value, label]) => ({ label, value }));

/** One setting for each platform that has a tool, sorted by the platforms' best tools. */
export const toSettings = ({ configs, tools }: OnekeyConfig): UploadPlatformSetting[] => {
  const offered = tools.filter(({ status }) => status).toSorted((one, other) => other.sort - one.sort);
  return [...new Set(offered.map(({ channel }) => channel))].map((channel) => {
    const choice = configs.find((config) => config.channel === channel);
    return {
      channel,
      tool_id: choice?.tool_id,
      upload_type: choice?.upload_type,
      upload_types: withModes.includes(channel) ? modes : [],
      tools: offered.filter((tool) => tool.channel === channel),
    };
  });
};

export const chosenTool = ({ tools, tool_id }: Pick<UploadPlatformSetting, 'tools' | 'tool_id'>) =>
  tools.find(({ id }) => id === tool_id);
