import type { Account } from './accounts';

type Person = Pick<Account, 'tel' | 'nick'> & Partial<Account>;

const linked = { is_active_qq: 1, is_active_wechat: 1, is_active_wangwang: 1, is_active_apple: 1 } as const;

/**
 * The test users, by scenario. Sign in with one of these phone numbers to be that user; each area of the world creates
 * its data by `scenario`.
 */
export const people: Record<string, Person> = {
  'empty-account': { tel: '13800000000', nick: '空空如也' },
  'buyer-full': { tel: '13800000001', nick: '小满女装店', real_name: '林小满', ...linked },
  /** Signed in by another service and has no phone number. */
  'no-phone': { tel: '', nick: '阿禾', password: '', ...linked },
  'buyer-long': { tel: '13800000002', nick: '老客户十年店', real_name: '周久' },
  'seller-one': { tel: '13800000011', nick: '茉禾', real_name: '何茉', is_shop_role: true },
  'seller-many': { tel: '13800000012', nick: '星菲集团', real_name: '费星', is_shop_role: true },
  'seller-review': { tel: '13800000013', nick: '晴川', real_name: '陆晴' },
  'seller-refused': { tel: '13800000014', nick: '阿木', real_name: '穆森' },
  /** Only places pick-up orders. */
  'buyer-pickup': { tel: '13800000003', nick: '自提小店', real_name: '江自来', isPickUpOnly: true },
  /** Runs a busy stall, one with 3,000 goods and one without any; a fourth is under review. */
  owner: {
    tel: '13800000015',
    nick: '锦丽',
    real_name: '金丽',
    is_shop_role: true,
    wangwang: '锦丽时装旗舰店',
    is_active_wangwang: 1,
    seller: { type: 1, remark: '' },
  },
};
