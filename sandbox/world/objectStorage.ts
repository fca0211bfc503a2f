import { createHmac } from 'node:crypto';
import { checkForm } from './temporaryKeys';
import { saveUpload } from './uploads';
import { area, type World } from './World';

/** A storage service outside the platform: uploads need a permission signed by the platform. */
export const STORAGE = '/outside/oss';
/** Where its files are read. It takes none. */
export const READING = '/outside/stored';
const KEY_ID = 'sandbox-key';
const SECRET = 'sandbox-secret';
/** Seconds that a permission is valid. */
const HOLDS = 300;

const files = area(() => new Map<string, string>());

const sign = (policy: string): string => createHmac('sha1', SECRET).update(policy).digest('base64');

export const leaveToUpload = (world: World, dir: string) => {
  const expire = world.clock.now() + HOLDS;
  const policy = Buffer.from(JSON.stringify({ expire, dir })).toString('base64');
  return { accessid: KEY_ID, signature: sign(policy), policy, host: STORAGE, dir, callback: '', expire };
};

/** Stores a file under its key, or returns why it can't. */
export const storeObject = (world: World, form: Record<string, string>, file?: { type: string; body: Uint8Array }) => {
  const { OSSAccessKeyId, policy = '', Signature, key = '' } = form;
  if (form['x-oss-security-token']) {
    const refusal = checkForm(world, form);
    if (!refusal && file?.body.length) files(world).set(key, saveUpload(world, file));
    return refusal ?? (file?.body.length ? undefined : 'EmptyFile');
  }
  if (OSSAccessKeyId !== KEY_ID || Signature !== sign(policy)) return 'SignatureDoesNotMatch';
  const { expire, dir } = JSON.parse(Buffer.from(policy, 'base64').toString()) as { expire: number; dir: string };
  if (expire < world.clock.now()) return 'PolicyExpired';
  if (!key.startsWith(`${dir}/`)) return 'PolicyConditionFailed';
  if (files(world).has(key) && form['x-oss-forbid-overwrite'] === 'true') return 'FileAlreadyExists';
  if (!file?.body.length) return 'EmptyFile';
  files(world).set(key, saveUpload(world, file));
  return undefined;
};

/** The path of the platform's own copy. */
export const storedObject = (world: World, key: string): string | undefined => files(world).get(key);

export const removeObject = (world: World, key: string): void => void files(world).delete(key);
