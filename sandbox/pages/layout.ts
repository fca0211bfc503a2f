import { frameScript } from './frameScript';

const style =
  'body{margin:0;padding:20px 16px 40px;font:15px/1.75 "PingFang SC","Noto Sans CJK SC",sans-serif;color:#24272e}' +
  'h1{font-size:20px;margin:0 0 16px}h2{font-size:16px;margin:24px 0 8px}p{margin:0 0 10px;color:#4f545e}' +
  'a{color:#1b63d1;text-decoration:none}small{color:#636872}img{width:100%;border-radius:8px;display:block}' +
  'ul{list-style:none;margin:0;padding:0}li{border-bottom:.5px solid #ecedf0}li a{display:block;padding:12px 0}' +
  'button,.button{display:block;width:100%;margin-top:16px;padding:10px;border:0;border-radius:22px;background:#d9152b;' +
  'color:#fff;font:inherit;font-weight:600;text-align:center;box-sizing:border-box}' +
  'main{display:grid;grid-template-columns:1fr 1fr;gap:12px}main a{color:inherit}main b{display:block;font-weight:400}' +
  'main img{margin-bottom:6px}main small,.price{color:#d9152b}.price{font-weight:700;font-size:22px}';

export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** A page of the platform's web site, `body` being HTML. */
export const layout = (title: string, body: string): string =>
  `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1">` +
  `<title>${escapeHtml(title)}</title><style>${style}</style><body><h1>${escapeHtml(title)}</h1>${body}${frameScript}</body></html>`;

export const linkList = (links: readonly (readonly [text: string, address: string])[]): string =>
  `<ul>${links.map(([text, address]) => `<li><a href="${escapeHtml(address)}">${escapeHtml(text)}</a></li>`).join('')}</ul>`;

export interface Card {
  address: string;
  picture: string;
  name: string;
  note: string;
}

export const cards = (list: readonly Card[]): string =>
  `<main>${list
    .map(
      ({ address, picture, name, note }) =>
        `<a href="${escapeHtml(address)}"><img src="${picture}_360x360.jpg" alt=""><b>${escapeHtml(name)}</b><small>${note}</small></a>`,
    )
    .join('')}</main>`;
