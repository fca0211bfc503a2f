import type { ValueOf } from './ValueOf';

/** The tools that upload goods to people's shops, by the server's names. */
export const EUploadTool = {
  VOSK: 'Tavo网上传',
  DZY: '大泽云',
  CJDZ: '超级店长',
  MIAOSHOU: '妙手',
} as const;
export type EUploadTool = ValueOf<typeof EUploadTool>;

/** The shop platforms' codes at 超级店长. */
export const ESuperBossPlatForm = {
  TB: 'TB',
  TM: 'TM',
  TT: 'TT',
  KS: 'KS',
  PDDBJSH: 'PDD',
  DY: 'DY',
  WXXSD: 'WXXSD',
  WD: 'WD',
  WXSPH: 'WXSPH',
} as const;
export type ESuperBossPlatForm = ValueOf<typeof ESuperBossPlatForm>;

/** The shop platforms' codes at 妙手. */
export const EMiaoShouPlatForm = { DY: 'DY', XHS: 'XHS', PDD: 'PDD', KS: 'KS', WXSPH: 'WXSPH' } as const;
export type EMiaoShouPlatForm = ValueOf<typeof EMiaoShouPlatForm>;

/** The pages of 超级店长: uploading, its templates, its shops and what it has uploaded. */
export const EJumpTo = {
  DISTRIB: 'distrib',
  PHSETTINGS: 'phSettings',
  SHOPSETTINGS: 'shopSettings',
  LOGS: 'logs',
  SHOPLIST: 'shopList',
} as const;
export type EJumpTo = ValueOf<typeof EJumpTo>;

/** Directly into the shop, or after editing. */
export const EDistribType = { DIRECT: 1, EDIT: 2 } as const;
export type EDistribType = ValueOf<typeof EDistribType>;

export const EDistribTypeMap: ReadonlyMap<EDistribType, string> = new Map([
  [EDistribType.DIRECT, '直接上传'],
  [EDistribType.EDIT, '编辑上传'],
]);
