import { oauthUser } from '../answers/userRecord';
import { findOutsideAccount, firms, outsideAccountsOf, type Firm } from '../world/outsideAccounts';
import type { World } from '../world/World';
import { jsonResponse, textResponse, type WireRequest, type WireResponse } from './message';
import { objectStorage } from './objectStorage';

const style =
  'body{margin:0;padding:24px 16px;font:16px/1.6 "PingFang SC","Noto Sans CJK SC",sans-serif;color:#24272e}' +
  'a{display:block;margin-top:12px;padding:12px 16px;border-radius:8px;background:#f4f5f7;color:inherit;text-decoration:none}' +
  'small{display:block;color:#636872}';

/**
 * A phone's web view is read by the app itself; a frame in the browser has to speak up, and must leave no steps of its
 * own in the browser's history, which the app goes back by.
 */
const forBrowsers = `<script>
const answer = document.querySelector('pre');
if (parent !== window && answer) parent.postMessage(answer.textContent, '*');
if (parent !== window) document.onclick = (event) => {
  const link = event.target.closest('a');
  if (link) { event.preventDefault(); location.replace(link.href); }
};
</script>`;

const page = (body: string): WireResponse =>
  textResponse(
    `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
      `<title>旺旺账号授权</title><style>${style}</style><body>${body}${forBrowsers}</body></html>`,
    200,
    'text/html',
  );

/** The other firm's page, where the user chooses an account, and the page that says who that is. */
const wangwangPage = (world: World, id: string): WireResponse => {
  const chosen = findOutsideAccount(world, 'wangwang', id);
  if (chosen) {
    const data = { ...oauthUser(world, chosen), tb_user_id: chosen.id };
    return page(`<pre>${JSON.stringify({ code: 0, msg: '', data })}</pre>`);
  }
  const accounts = outsideAccountsOf(world, 'wangwang').map(
    ({ id: account, name, about }) =>
      `<a class="button-submit" href="?id=${account}">${name}<small>${about}</small></a>`,
  );
  return page(`<b>沙箱：以哪个旺旺账号登录？</b>${accounts.join('')}`);
};

/** The servers of other firms, as far as the app talks to them. */
export const outside = (world: World, request: WireRequest): WireResponse | Promise<WireResponse> => {
  const { url } = request;
  const [, , firm = '', ...rest] = url.pathname.split('/');
  if (firm === 'oss') return objectStorage(world, request);
  const call = `${firm}/${rest.join('/')}`;
  if (call === 'wangwang/login') return wangwangPage(world, url.searchParams.get('id') ?? '');
  if (call === 'wechat/sns/oauth2/access_token') {
    const person = findOutsideAccount(world, 'wechat', url.searchParams.get('code') ?? '');
    if (!person) return jsonResponse({ errcode: 40029, errmsg: 'invalid code' });
    return jsonResponse({ openid: person.id, access_token: `token-${person.id}`, unionid: `union-${person.id}` });
  }
  if (rest[0] === 'accounts' && firms.includes(firm as Firm))
    return jsonResponse(outsideAccountsOf(world, firm as Firm));
  return textResponse('没有这个地址', 404);
};
