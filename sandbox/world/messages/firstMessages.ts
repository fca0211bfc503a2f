/*
 * Makes up the messages that a user's inbox starts with. writtenFor chooses groups of drafts by
 * who the user is: guests get the announcements, users with a filled scenario get platform news,
 * order tips and one group for each stall they run. firstMessages then gives every draft its id,
 * time and read state from its position and merges the groups, the latest first. The random parts
 * of all groups draw on the same `throws`, so adding or moving a draw can change the messages
 * after it.
 */
import { NoticeMsgType } from '@/framework/config/enums/messages';
import type { Account } from '../accounts';
import type { Throws } from '../dice';
import { goodsOfStall } from '../goods/goods';
import { skuLines } from '../goods/skuLines';
import { toFen } from '../prices';
import { allStalls, stallsRunBy, type Stall } from '../stalls/stalls';
import type { World } from '../World';
import type { Message } from './inbox';

type Draft = Omit<Message, 'id' | 'time' | 'isRead'>;

/**
 * Must stay below 100, since the ids of two groups are only 100 apart.
 */
const PER_KIND = 45;
/**
 * Counted in each group separately, from its newest message on.
 */
const UNREAD = 6;

/**
 * The redirect is only a default; the first announcement overrides it by naming `opens` after the
 * spread.
 */
const told = (kind: Draft['kind'], title: string, content: string): Draft => ({
  kind,
  title,
  content,
  opens: { app_redirect_type: 'system_notice' },
});

const announcements: Draft[] = [
  {
    ...told(NoticeMsgType.platform, '隐私政策更新', '我们更新了隐私政策，说明了相机和相册权限的用途，点击查看全文。'),
    opens: { app_redirect_type: 'h5', resource_url: '/pages/wap/faq/detail?id=202507301507313810' },
  },
  told(NoticeMsgType.platform, '市场营业时间调整', '南岸服装城本周起提前到早上六点开门，拿货时间相应提前。'),
  told(NoticeMsgType.platform, '防骗提醒', '官方客服不会索要验证码和支付密码。遇到私下转账的要求，请及时举报。'),
  told(NoticeMsgType.platform, '系统维护通知', '本周三凌晨两点至四点进行系统维护，期间可能无法付款。'),
];

const orderTips: Draft[] = [
  told(NoticeMsgType.order, '当天拿货提醒', '每天16:00前付款的订单当天拿货，之后付款的订单次日拿货。'),
  told(NoticeMsgType.order, '售后时间提醒', '收到包裹后7天内可以申请退货，请保留吊牌和包装。'),
  told(NoticeMsgType.order, '运费调整', '新疆、西藏方向的首重运费有调整，以下单时显示的为准。'),
];

const newsOfGoods = (world: World, throws: Throws): Draft => {
  const stall = throws.pick(allStalls(world));
  const goods = throws.pick(goodsOfStall(world, stall).filter(({ isOnSale }) => isOnSale));
  return throws.chance() < 0.5
    ? {
        kind: NoticeMsgType.platform,
        title: '档口上新',
        content: `${stall.shopName}刚刚上了新款，点击查看。`,
        opens: { app_redirect_type: 'shop_detail_new', sid: stall.sid },
      }
    : {
        kind: NoticeMsgType.platform,
        title: '宝贝到货',
        content: `${goods.title}现货充足，批发价¥${goods.pricePifa}。`,
        opens: { app_redirect_type: 'goods_detail', goods_id: goods.gid },
      };
};

/** Goods that teams ordered from a stall earlier. */
const oldLines = (world: World, stall: Stall, throws: Throws) =>
  throws.some(goodsOfStall(world, stall), throws.between(1, 3)).map((goods) => ({
    goods,
    sku: throws.pick(skuLines(world, goods)),
    count: throws.between(1, 6),
  }));

/**
 * Gives undefined for a stall without goods, and `many` leaves such entries out.
 */
const stallNews = (world: World, stall: Stall, throws: Throws): Draft | undefined => {
  const lines = oldLines(world, stall, throws);
  if (lines.length === 0) return undefined;
  // Counts pieces, not lines: two lines with counts of 2 and 5 make 7.
  const pieces = lines.reduce((sum, { count }) => sum + count, 0);
  const { sid, shopName } = stall;
  // About seven in ten are reminders to prepare goods, the rest are reported bills. Both carry the
  // `sid`, so that messagesOf shows them only while the owner acts as this stall.
  if (throws.chance() < 0.7) {
    return {
      kind: NoticeMsgType.stock,
      sid,
      title: '备货提醒',
      content: `${shopName}有${pieces}件代发商品待备货，请尽快准备。`,
      opens: { app_redirect_type: 'prepare_goods_detail', shop_id: sid },
    };
  }
  // `price` is converted to fen and is for one piece, not for the whole line.
  const items = lines.map(({ goods, sku, count }) => ({
    goodsNo: goods.itemNo,
    color: sku.color,
    size: sku.size,
    price: toFen(sku.pifaPrice),
    count,
    shopName,
  }));
  return {
    kind: NoticeMsgType.stockRelate,
    sid,
    title: '报单通知',
    content: `代发团队向${shopName}报单${pieces}件，点击查看明细。`,
    opens: { app_redirect_type: 'reported_bills', items },
  };
};

/**
 * An undefined draft becomes an empty array, which flat() removes, so a group can be shorter than
 * PER_KIND.
 */
const many = (write: (index: number) => Draft | undefined): Draft[] =>
  Array.from({ length: PER_KIND }, (_, index) => write(index) ?? []).flat();

const writtenFor = (world: World, user: Account | undefined): Draft[][] => {
  if (!user) return [announcements];
  // Users without a scenario, and the one with empty lists, have no messages.
  if (!user.scenario || user.scenario === 'empty-account') return [];
  const throws = world.dice.row('messages', user.id);
  // The position of a group here is its `heading` in firstMessages and so part of its ids and
  // times. Every third platform message is an announcement: indexes 0, 3, 6 and 9 show the four,
  // and 12 starts over.
  return [
    many((index) => (index % 3 === 0 ? announcements[(index / 3) % announcements.length] : newsOfGoods(world, throws))),
    many((index) => orderTips[index % orderTips.length]),
    ...stallsRunBy(world, user).map((stall) => many(() => stallNews(world, stall, throws))),
  ];
};

/** A user's initial messages. Guests have no unread state. */
export const firstMessages = (world: World, user: Account | undefined): Message[] => {
  // Within a group messages are nine hours apart, and each group is shifted by 1300 seconds so
  // that the groups interleave. In group 1, index 2 is 64800 + 1300 + 240 = 66340 seconds old. Ids
  // fall as the index grows: user 100002 has 1000020145 for the newest of 45 messages in group 1.
  const now = world.clock.now();
  return writtenFor(world, user)
    .flatMap((drafts, heading) =>
      drafts.map((draft, index) => ({
        ...draft,
        id: (user?.id ?? 0) * 10000 + heading * 100 + drafts.length - index,
        time: now - index * 9 * 3600 - heading * 1300 - 240,
        isRead: !user || index >= UNREAD,
      })),
    )
    .toSorted((one, other) => other.time - one.time);
};
