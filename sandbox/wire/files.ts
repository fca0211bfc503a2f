import { renderPage } from '../pages/renderPage';
import { renderPicture } from '../pictures/renderPicture';
import type { World } from '../world/World';
import { findUpload } from '../world/uploads';
import { readPath, textResponse, type WireRequest, type WireResponse } from './message';

/** Pictures and web pages: no signature, no envelope. */
export const files = (world: World, { url, address = url.origin }: WireRequest): WireResponse => {
  const path = readPath(url.pathname);
  if (path.startsWith('/pages/')) {
    const page = renderPage(world, url, address);
    return page ? textResponse(page, 200, 'text/html') : textResponse('没有这个页面', 404);
  }
  const upload = findUpload(world, path);
  if (upload) return { status: 200, headers: { 'content-type': upload.type }, body: upload.body };
  const picture = renderPicture(path);
  if (!picture) return textResponse('没有这张图片', 404);
  return { status: 200, headers: { 'content-type': 'image/png', 'cache-control': 'max-age=86400' }, body: picture };
};
