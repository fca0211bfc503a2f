import { orEmpty, rows, type Lists } from '../lists/Lists';
/** A tool that uploads goods to another platform. */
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

/** The user's preferred tool and upload type for a platform. */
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

export const onekeyConfig: Lists<OnekeyConfig> = { configs: orEmpty(), tools: rows() };

/** The platforms that 妙手 uploads to. */
export type MiaoShouPlatform = 'DY' | 'XHS' | 'PDD' | 'KS' | 'WXSPH';

/** Temporary credentials for uploading files to the object storage. */
export interface OssCredentials {
  /** The bucket's address: its name, a dot and the endpoint. */
  host: string;
  /** The prefix of all object keys. */
  dir: string;
  /** The address from which stored objects are loaded. */
  domain: string;
  AccessKeyID: string;
  AccessKeySecret: string;
  SecurityToken: string;
}
