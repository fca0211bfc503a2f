import type { ValueOf } from './ValueOf';

/** The tools that bring goods into people's shops, by the names that the server gives them. */
export const EUploadTool = {
  VOSK: 'Tavo网上传',
  DZY: '大泽云',
  CJDZ: '超级店长',
  MIAOSHOU: '妙手',
} as const;
export type EUploadTool = ValueOf<typeof EUploadTool>;
