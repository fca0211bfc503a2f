/*
 * Issues short-lived credentials for a folder and checks signed upload forms and delete requests
 * against them. issueKeys stores the folder, a secret and an expiry under a token; checkForm and
 * checkRemoval both begin with check, which finds that entry by its token, and then compute the
 * signature again from the stored secret. Both return an error code, or undefined when the request
 * passes.
 */
import { createHash, createHmac } from 'node:crypto';
import { area, type World } from './World';

/** Seconds that temporary keys are valid, and by which a phone's clock may be wrong. */
const HOLDS = 3600;
const TOLERANCE = 900;

interface Keys {
  dir: string;
  secret: string;
  until: number;
}

const issued = area(() => new Map<string, Keys>());

/** Temporary permission to upload files to a folder of the object storage, and to delete them. */
export const issueKeys = (world: World, dir: string) => {
  // Entries are not removed from the map, so size + 1 gives a new number each time: 1, 2, 3.
  const count = issued(world).size + 1;
  const keys = { dir, secret: `secret-${world.seed}-${count}`, until: world.clock.now() + HOLDS };
  issued(world).set(`token-${count}`, keys);
  return { AccessKeyID: `STS.${count}`, AccessKeySecret: keys.secret, SecurityToken: `token-${count}` };
};

/**
 * The digest stays a Buffer because signatureOf uses it as the next key: starting from "aliyun_v4"
 * and the secret, it folds in the parts of the credential after the id, one by one.
 */
const hmac = (key: Buffer | string, text: string): Buffer => createHmac('sha256', key).update(text).digest();

/** "id/20261223/cn-hangzhou/oss/aliyun_v4_request" */
const signatureOf = (secret: string, credential: string, text: string): string =>
  hmac(credential.split('/').slice(1).reduce<Buffer | string>(hmac, `aliyun_v4${secret}`), text).toString('hex');

/**
 * Turns 20261223T101530Z into 2026-12-23T10:15:30Z and then into seconds. A missing stamp gives
 * NaN.
 */
const timeOf = (stamp = ''): number =>
  Date.parse(stamp.replace(/^(\d{4})(\d\d)(\d\dT\d\d)(\d\d)(\d\dZ)$/, '$1-$2-$3:$4:$5')) / 1000;

const check = (world: World, token: string | undefined, stamp: string | undefined, key: string) => {
  const keys = issued(world).get(token ?? '');
  // A token still works in the very second of its expiry.
  if (!keys || keys.until < world.clock.now()) return 'InvalidSecurityToken';
  // The negated comparison also rejects NaN, which a test with >= would let through. A difference
  // of 899 seconds passes, 900 does not.
  if (!(Math.abs(timeOf(stamp) - world.clock.now()) < TOLERANCE)) return 'RequestTimeTooSkewed';
  return key.startsWith(keys.dir) ? keys : 'AccessDenied';
};

type Condition = Record<string, string> | readonly [kind: string, field: string, value: string];

const isMet = (condition: Condition, form: Record<string, string>): boolean => {
  if (!Array.isArray(condition)) return Object.entries(condition).every(([name, value]) => form[name] === value);
  const [kind, field = '', value = ''] = condition as string[];
  // Drops the leading $ of the field, so "$key" reads form.key. A field that the form lacks counts
  // as empty.
  const given = form[field.slice(1)] ?? '';
  if (kind === 'starts-with') return given.startsWith(value);
  // A kind other than starts-with and eq counts as met.
  return kind !== 'eq' || given === value;
};

/** Why a form may not upload its file; undefined if it may. */
export const checkForm = (world: World, form: Record<string, string>): string | undefined => {
  const { key = '', policy = '', 'x-oss-security-token': token, 'x-oss-date': stamp } = form;
  const keys = check(world, token, stamp, key);
  if (typeof keys === 'string') return keys;
  if (form['x-oss-signature'] !== signatureOf(keys.secret, form['x-oss-credential'] ?? '', policy))
    return 'SignatureDoesNotMatch';
  const { expiration, conditions } = JSON.parse(Buffer.from(policy, 'base64').toString()) as {
    expiration: string;
    conditions: Condition[];
  };
  // An unreadable expiration gives NaN, which is refused as well.
  if (!(Date.parse(expiration) / 1000 > world.clock.now())) return 'PolicyExpired';
  // A policy without a key would allow every file.
  const namesKey = JSON.stringify(conditions).includes('"$key"');
  return namesKey && conditions.every((condition) => isMet(condition, form)) ? undefined : 'PolicyConditionFailed';
};

/** Why a request may not delete an object; undefined if it may. */
export const checkRemoval = (
  world: World,
  bucket: string,
  key: string,
  headers: Record<string, string | undefined>,
): string | undefined => {
  const { 'x-oss-security-token': token, 'x-oss-date': stamp = '', authorization = '' } = headers;
  const keys = check(world, token, stamp, key);
  if (typeof keys === 'string') return keys;
  // Without a match, signature stays undefined, which equals no hex digest, so the comparison at
  // the end refuses the request.
  const [, credential = '', signature] = /Credential=([^,]+),Signature=(\w+)/.exec(authorization) ?? [];
  const signed = ['x-oss-content-sha256', 'x-oss-date', 'x-oss-security-token'];
  const lines = signed.map((name) => `${name}:${headers[name]}\n`).join('');
  // The header lines already end with line breaks, so the join leaves empty lines after them. Any
  // change to a separator changes the digest.
  const request = ['DELETE', `/${bucket}/${key}`, '', lines, '', headers['x-oss-content-sha256']].join('\n');
  const digest = createHash('sha256').update(request).digest('hex');
  const text = ['OSS4-HMAC-SHA256', stamp, credential.split('/').slice(1).join('/'), digest].join('\n');
  return signature === signatureOf(keys.secret, credential, text) ? undefined : 'SignatureDoesNotMatch';
};
