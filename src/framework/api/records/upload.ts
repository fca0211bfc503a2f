import { orEmpty, type Lists } from '../lists/Lists';
/** What a goods is uploaded with to a platform outside. */
export interface UploadTool {
  id: number;
  name: string;
  /** The platform's code, such as 101 for Taobao. */
  channel: number;
  /** 0: not offered. */
  status: number;
  /** Higher ones come first. */
  sort: number;
}

/** The tool and the way that the user prefers for a platform. */
export interface UploadChoice {
  channel: number;
  tool_id: number;
  /** 1 at once, 2 after editing. */
  upload_type: 1 | 2;
}

/** A tool that the phone remembers for a platform. `userId` is absent where nobody was signed in. */
export type OnekeySetting = Pick<UploadChoice, 'channel'> & Partial<UploadChoice> & { userId?: string };

export interface OnekeyConfig {
  configs: UploadChoice[];
  tools: UploadTool[];
}

export const onekeyConfig: Lists<OnekeyConfig> = { configs: orEmpty(), tools: [] };

/** The platforms that 妙手 uploads to. */
export type MiaoShouPlatform = 'DY' | 'XHS' | 'PDD' | 'KS' | 'WXSPH';

/** Leave to put files into the object storage for a while. */
export interface OssCredentials {
  /** The bucket's address: its name, a dot and the endpoint. */
  host: string;
  /** What every object key begins with. */
  dir: string;
  /** Where the stored objects are read. */
  domain: string;
  AccessKeyID: string;
  AccessKeySecret: string;
  SecurityToken: string;
}
