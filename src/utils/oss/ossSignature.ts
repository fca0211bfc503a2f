import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { OssCredentials } from '@/framework/api/records/upload';
import { serverTime } from '@/framework/date/serverTime';

const VERSION = 'OSS4-HMAC-SHA256';
const UNSIGNED = 'UNSIGNED-PAYLOAD';
/** Milliseconds for which a signed form is valid. */
const VALID_FOR = 600_000;

const sign = (key: Uint8Array, text: string): Uint8Array => hmac(sha256, key, utf8ToBytes(text));

/** "https://bucket.oss-cn-hangzhou.aliyuncs.com" contains the bucket's name and its region. */
const parseHost = (host: string): { bucket: string; region: string } => {
  const name = host.split('//')[1] ?? host;
  return {
    bucket: /^[^.:/]*/.exec(name)?.[0] ?? '',
    region: /\.oss-([a-z]+-[a-z\d-]+?)(-internal)?\./.exec(name)?.[1] ?? 'cn-hangzhou',
  };
};

/** "20261223T040506Z" */
const timeText = (time: number): string => new Date(time).toISOString().replace(/[-:]|\.\d+/g, '');

const stampOf = ({ host, AccessKeyID, AccessKeySecret }: OssCredentials, now: number) => {
  const { bucket, region } = parseHost(host);
  const time = timeText(now);
  const scope = [time.slice(0, 8), region, 'oss', 'aliyun_v4_request'];
  const key = scope.reduce(sign, utf8ToBytes(`aliyun_v4${AccessKeySecret}`));
  return { bucket, time, key, scope: scope.join('/'), credential: [AccessKeyID, ...scope].join('/') };
};

/** The form fields for uploading one object. */
export const uploadFields = (
  credentials: OssCredentials,
  objectKey: string,
  now = serverTime(),
): (readonly [name: string, value: string])[] => {
  const { time, key, credential } = stampOf(credentials, now);
  const signed = [
    ['x-oss-signature-version', VERSION],
    ['x-oss-credential', credential],
    ['x-oss-date', time],
    ['x-oss-security-token', credentials.SecurityToken],
  ] as const;
  const conditions = [['eq', '$key', objectKey], ...signed.map(([name, value]) => ({ [name]: value }))];
  const rules = utf8ToBytes(JSON.stringify({ expiration: new Date(now + VALID_FOR).toISOString(), conditions }));
  // `btoa` accepts only single bytes, but file names may be in any language.
  const policy = btoa(String.fromCharCode(...rules));
  return [['key', objectKey], ['policy', policy], ...signed, ['x-oss-signature', bytesToHex(sign(key, policy))]];
};

/** The headers of a request that deletes an object. */
export const deleteHeaders = (
  credentials: OssCredentials,
  objectKey: string,
  now = serverTime(),
): Record<string, string> => {
  const { bucket, time, key, scope, credential } = stampOf(credentials, now);
  const headers = {
    'x-oss-content-sha256': UNSIGNED,
    'x-oss-date': time,
    'x-oss-security-token': credentials.SecurityToken,
  };
  const lines = Object.entries(headers).map(([name, value]) => `${name}:${value}\n`);
  const path = `/${bucket}/${objectKey}`.split('/').map(encodeURIComponent).join('/');
  const request = ['DELETE', path, '', lines.join(''), '', UNSIGNED].join('\n');
  const signature = sign(key, [VERSION, time, scope, bytesToHex(sha256(utf8ToBytes(request)))].join('\n'));
  return { ...headers, Authorization: `${VERSION} Credential=${credential},Signature=${bytesToHex(signature)}` };
};
