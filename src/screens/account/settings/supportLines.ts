import { ApiClient } from '@/framework/api/ApiClient';
import { md5OfText } from '@/framework/api/gateway/md5';
import { buildEnv } from '@/framework/config/buildConfig';
import { settings } from '@/framework/config/settings';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

export interface SupportLine {
  title: string;
  value: string;
}

const ENVIRONMENTS: Record<string, string> = { development: '测服', release: '预发布', production: '正式' };

/** What support asks people for when something doesn't work. */
export const getSupportLines = async (): Promise<SupportLine[]> => {
  const { gwName } = await ApiClient.status();
  return [
    { title: '客户端标识', value: Store.get(STATEKEYS.GLOBAL_TRACK_ID) || '' },
    { title: '构建时间', value: buildEnv.buildTime },
    { title: '构建环境', value: ENVIRONMENTS[buildEnv.env] ?? '' },
    { title: '网关', value: gwName },
  ];
};

/** The lines as one text, with a digest by which support knows that nobody has changed them. */
export const signedText = (lines: readonly SupportLine[]): string => {
  const text = lines.map(({ title, value }) => `${title}:${value}`).join('\n');
  return `${text}\nsign:${md5OfText(text + settings.supportWord)}`;
};
