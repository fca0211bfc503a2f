import { READING, removeObject, storedObject, storeObject } from '../world/objectStorage';
import { checkRemoval } from '../world/temporaryKeys';
import { findUpload } from '../world/uploads';
import type { World } from '../world/World';
import { readPath, textResponse, type WireRequest, type WireResponse } from './message';
import { ranged } from './ranged';

const readForm = async ({ headers, body }: WireRequest): Promise<[string, string | Blob][]> => {
  const type = headers['content-type'] ?? '';
  const form = await new Response(body as BodyInit, { headers: { 'content-type': type } }).formData();
  return [...(form as unknown as Iterable<[string, string | Blob]>)];
};

const refused = (code: string, status = 403): WireResponse =>
  textResponse(`<Error><Code>${code}</Code></Error>`, status, 'application/xml');
const done: WireResponse = { status: 204, headers: {}, body: '' };

/** Stores files sent by a signed form, serves and deletes them. It answers in XML, as such services do. */
export const objectStorage = async (world: World, request: WireRequest): Promise<WireResponse> => {
  const { pathname } = request.url;
  if (pathname.startsWith(READING) && ['POST', 'DELETE'].includes(request.method))
    return refused('MethodNotAllowed', 405);
  if (request.method === 'POST') {
    const entries = await readForm(request);
    const fields = Object.fromEntries(entries.filter(([, value]) => typeof value === 'string')) as Record<
      string,
      string
    >;
    const [, file] = entries.find(([, value]) => typeof value !== 'string') ?? [];
    const body = file instanceof Blob ? new Uint8Array(await file.arrayBuffer()) : undefined;
    const given = fields['Content-Type'] || (file instanceof Blob ? file.type : '');
    const type = /^(image|video)\/[\w.+-]+$/.test(given) ? given : 'image/jpeg';
    const refusal = storeObject(world, fields, body && { type, body });
    return refusal ? refused(refusal) : done;
  }
  const key = readPath(pathname).split('/').slice(3).join('/');
  if (request.method === 'DELETE') {
    const refusal = checkRemoval(world, request.url.hostname.split('.')[0] ?? '', key, request.headers);
    if (!refusal) removeObject(world, key);
    return refusal ? refused(refusal) : done;
  }
  const path = storedObject(world, key);
  const upload = path && findUpload(world, path);
  return upload ? ranged(request, upload.body, upload.type) : textResponse('', 404);
};
