import { documents } from './documents';
import { topicPage } from './topicPage';

const style =
  'body{margin:0;padding:20px 16px 40px;font:15px/1.75 "PingFang SC","Noto Sans CJK SC",sans-serif;color:#24272e}' +
  'h1{font-size:20px;margin:0 0 16px}h2{font-size:16px;margin:24px 0 8px}p{margin:0 0 10px;color:#4f545e}';

const page = (title: string, body: string): string =>
  `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1">` +
  `<title>${title}</title><style>${style}</style><h1>${title}</h1>${body}</html>`;

/** A page of the platform's web site. */
export const renderPage = (url: URL): string | undefined => {
  const id = url.searchParams.get('id') ?? '';
  if (url.pathname.endsWith('/topic')) return page('精选好货', topicPage(id));
  const document = documents[id];
  if (!document) return undefined;
  const body = document.paragraphs
    .map((part) => (typeof part === 'string' ? `<p>${part}</p>` : `<h2>${part.heading}</h2>`))
    .join('');
  return page(document.title, body);
};
