/*
 * Holds the fixed questions and answers about accounts, with the answers put together as HTML
 * once, when the module loads.
 */
import type { HelpInfo } from '@/framework/api/records/account';

/**
 * Gives each text a paragraph of its own: 'a' and 'b' become "<p>a</p><p>b</p>". The texts go in
 * unescaped, so a "<" in one of them would count as markup.
 */
const answer = (...paragraphs: string[]): string => paragraphs.map((text) => `<p>${text}</p>`).join('');

/** Questions about accounts. The list brings the shorter answers along. */
export const accountHelp: (Required<HelpInfo> & { isShort?: boolean })[] = [
  {
    id: 1,
    title: '收不到验证码怎么办？',
    content: answer(
      '请先确认手机号填写正确、手机没有停机，并查看短信是否被拦截。',
      '一分钟后可以重新获取。仍然收不到时，请联系客服。',
    ),
  },
  {
    id: 2,
    title: '忘记登录密码怎么办？',
    content: answer('在密码登录页点击“忘记密码”，用绑定的手机或密保邮箱验证后，即可设置新密码。'),
    isShort: true,
  },
  {
    id: 3,
    title: '手机号已停用，怎样更换手机账号？',
    content: answer(
      '还能登录时：进入“设置—账号安全—修改手机账号”，用原手机号的验证码验证后更换。',
      '原手机号收不到短信时，请联系客服，提供账号信息后由人工更换。',
    ),
  },
  {
    id: 4,
    title: '微信、QQ登录后，为什么还要绑定手机号？',
    content: answer('按照国家网络安全法的要求，互联网用户账号须绑定实名手机。绑定后也可以用手机号登录。'),
  },
  {
    id: 5,
    title: '提示手机号已被其他账号使用',
    content: answer('一个手机号只能绑定一个账号。请用该手机号登录原账号，更换手机号或注销后，再绑定到新账号。'),
  },
];
