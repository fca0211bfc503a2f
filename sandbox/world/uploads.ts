import { area, type World } from './World';

export interface Upload {
  type: string;
  body: Uint8Array;
}

const uploads = area(() => new Map<string, Upload>());

/** Keeps a file that somebody sent; answers the path that it can be had at. */
export const saveUpload = (world: World, upload: Upload): string => {
  const kept = uploads(world);
  const path = `/pictures/uploads/${kept.size + 1}.${upload.type.split('/')[1] ?? 'jpg'}`;
  kept.set(path, upload);
  return path;
};

/** Pictures are asked for in many sizes; an upload has one. */
export const findUpload = (world: World, path: string): Upload | undefined =>
  uploads(world).get(path.replace(/_\d+x\d+.*$/, ''));
