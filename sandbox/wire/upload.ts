import { saveUpload } from '../world/uploads';
import type { World } from '../world/World';
import { jsonResponse, readJson, type WireRequest, type WireResponse } from './message';

/** Takes a file as a data URI. Newer callers read `path` of the answer, older ones `file_code`. */
export const upload = (world: World, request: WireRequest): WireResponse => {
  const [, type, data] = /^data:([\w/+.-]+);base64,(.+)$/s.exec(String(readJson(request).file ?? '')) ?? [];
  if (!type || !data) return jsonResponse({ code: 90000, msg: '没有收到文件' });
  const path = saveUpload(world, { type, body: Buffer.from(data, 'base64') });
  return jsonResponse({ code: 0, msg: '', data: { path, file_code: path } });
};
