import { findPost, isPublished } from '../world/posts/posts';
import type { World } from '../world/World';
import { escapeHtml, layout } from './layout';

/** The web page of a shared post, for people without the app. */
export const postPage = (world: World, id: string): string | undefined => {
  const post = findPost(world, id);
  if (!post || !isPublished(post)) return undefined;
  const { stall, title, itemNo, price, pictures, video } = post;
  const shown = video
    ? `<video src="${video.path}" poster="${video.cover}" controls playsinline style="width:100%"></video>`
    : pictures.map((picture) => `<p><img src="${escapeHtml(picture)}" alt=""></p>`).join('');
  return layout(
    stall.shopName,
    `<p>${escapeHtml(`${itemNo} ${title}`)}</p><p class="price">¥${price}</p>${shown}` +
      `<a class="button" href="/pages/app">在App中打开</a>`,
  );
};
