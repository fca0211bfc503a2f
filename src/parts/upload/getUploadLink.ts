import { EJumpTo, EUploadTool } from '@/framework/config/enums/uploadTools';
import { getMiaoShouLink, getSuperBossLink } from './partnerLinks';
import { getMiaoShouPlatformByChannel, getSuperBossPlatformByChannel } from './platformCodes';
import { chosenTool, type UploadPlatformSetting } from './UploadPlatformSetting';

const partnerLink = async (gid: number, setting: UploadPlatformSetting, spm: string): Promise<string> => {
  const { name = '' } = chosenTool(setting) ?? {};
  const toPlatform = getSuperBossPlatformByChannel(setting.channel);
  if (name.includes(EUploadTool.CJDZ) && toPlatform) {
    return getSuperBossLink({
      itemIds: String(gid),
      toPlatform,
      jumpTo: EJumpTo.DISTRIB,
      distribType: setting.upload_type,
      extInfo: spm && encodeURIComponent(JSON.stringify({ spm })),
    });
  }
  const msToPlatform = getMiaoShouPlatformByChannel(setting.channel);
  return name.includes(EUploadTool.MIAOSHOU) && msToPlatform ? getMiaoShouLink({ voskGids: [gid], msToPlatform }) : '';
};

/**
 * The link for uploading with the chosen tool, or the platform's own page without a partner's tool. It may be empty.
 */
export const getUploadLink = async (
  gid: number,
  setting: UploadPlatformSetting | undefined,
  ownPage = '',
  spm = '',
): Promise<string> => (setting && (await partnerLink(gid, setting, spm))) || ownPage;
