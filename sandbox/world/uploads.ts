import { area, type World } from './World';

export interface Upload {
  type: string;
  body: Uint8Array;
}

const uploads = area(() => new Map<string, Upload>());

/** Stores an uploaded file and returns its path. */
export const saveUpload = (world: World, upload: Upload): string => {
  const kept = uploads(world);
  const path = `/pictures/uploads/${kept.size + 1}.${upload.type.split('/')[1] ?? 'jpg'}`;
  kept.set(path, upload);
  return path;
};

/** Ignores the size in the path: an uploaded picture has only one. */
export const findUpload = (world: World, path: string): Upload | undefined =>
  uploads(world).get(path.replace(/_\d+x\d+.*$/, ''));
