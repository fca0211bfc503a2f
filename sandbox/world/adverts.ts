/*
 * Builds the adverts, the cards between goods and the topic pages of a site from the world's own
 * stalls and goods. `advertsAt` looks up a function by the placement's title; that function
 * returns just the fields that differ, and the common ones are filled in around them. Nothing is
 * stored here: a list is computed anew on each call, and choices repeat because the dice are asked
 * with the same words.
 */
import { asText } from '../answers/shapes/asText';
import type { Advert, AdvertPlacement, PromoteItem, SpecialTopic } from '@/framework/api/records/advert';
import { categoriesUnder } from './goods/categories';
import type { Goods } from './goods/goods';
import { goodsPicture } from './goods/goodsPictures';
import { searchGoods } from './goods/searchGoods';
import { advertsForPoints } from './points/firstPoints';
import { searchStalls } from './stalls/searchStalls';
import { SUPPLY_CHAIN } from './stalls/services';
import { findSite, YOUNG_SITE } from './sites';
import { recommendedCategoriesOf } from './stalls/specialities';
import type { Stall } from './stalls/stalls';
import type { World } from './World';

/** The type of an advert that opens a link. */
const LINK = 10;
/**
 * Adverts of goods carry `goods_id` and `shop_id`, those of a stall only `shop_id`, and the
 * market's neither.
 */
const GOODS = 20;
const STALL = 30;
const MARKET = 40;

interface Place {
  world: World;
  zdid: number;
  /** A goods category, by either of its numbers. */
  category?: string;
}

/**
 * What a placement has to supply. The other fields have defaults in `advertsAt`, and a field that
 * is set here wins over them.
 */
type Content = Partial<Advert> & Pick<Advert, 'resource_url' | 'target_type'>;

/**
 * Slashes are dropped from the name so that it stays one segment of the path.
 */
const banner = (name: string, size: string): string => `/pictures/banners/${name.replaceAll('/', '')}-${size}.jpg`;

/** Links that the app opens in a screen of its own. */
const searchFor = (keyword: string): string =>
  `/pages/search-entry/search-result?keyword=${encodeURIComponent(keyword)}`;
const topic = (id: number): string => `/pages/wap/topic?id=${id}`;

/**
 * Name and site are the words for the dice, so the same placement draws alike on each call.
 * Another name gives a draw of its own.
 */
const some = <Row>({ world, zdid }: Place, rows: readonly Row[], count: number, name: string): Row[] =>
  world.dice.row('advert', name, zdid).some(rows, count);

const forGoods = (goods: Goods): Content => ({
  target_type: GOODS,
  resource_url: goodsPicture(goods),
  goods_id: goods.gid,
  shop_id: goods.stall.sid,
  title: goods.title,
});

const forStall = (stall: Stall, size: string): Content => ({
  target_type: STALL,
  resource_url: banner(`stall-${stall.sid}`, size),
  shop_id: stall.sid,
  title: stall.shopName,
});

const goodsOf = ({ world, zdid, category }: Place, tags?: string[]): Goods[] =>
  searchGoods(world, { siteId: zdid, cateIds: category ? [category] : [], tags });

const forPoints = ({ world, zdid, category }: Place): Content[] => {
  // Without a category `wanted` isn't a set, and goods of every category pass. Goods that are no
  // longer on sale are dropped either way.
  const wanted = category && categoriesUnder([category]);
  return advertsForPoints(world, zdid)
    .filter(({ advert: { goods } }) => goods.isOnSale && (!wanted || wanted.has(goods.category)))
    .map(({ advert: { goods, picture } }) => ({ ...forGoods(goods), resource_url: picture }));
};

/**
 * The keys are the titles that callers ask for. Their order counts, because a title's position
 * goes into the ids of its adverts.
 */
const placements: Record<AdvertPlacement | 'index.banner', (place: Place) => Content[]> = {
  'start.up': ({ zdid }) => [
    {
      target_type: LINK,
      resource_url: banner(`launch-${zdid}`, '1080x1920'),
      title: `${findSite(zdid)?.zd_name ?? ''}早春上新`,
      link: topic(zdid * 100 + 1),
    },
  ],
  'index.banner': (place) => {
    const { world, zdid } = place;
    // Stall and goods may be missing, and their slides are then left out, so the banner has three
    // to five slides.
    const [best] = some(place, searchStalls(world, { zdid, isFlagship: true }), 1, 'top');
    const [goods] = some(place, goodsOf(place), 1, 'top');
    const [hot] = recommendedCategoriesOf(zdid);
    const picture = (name: string): string => banner(`top-${zdid}-${name}`, '750x504');
    return [
      {
        target_type: LINK,
        resource_url: picture(`topic~${findSite(zdid)?.zd_name ?? ''} · 早春上新~源头直发~一件起批`),
        title: '本周热款',
        link: topic(zdid * 100 + 2),
      },
      {
        target_type: LINK,
        resource_url: picture(`search~今日爆单~${hot?.name ?? ''}~现货速发`),
        title: hot?.name,
        link: searchFor(hot?.name ?? ''),
      },
      ...(best ? [{ ...forStall(best, '750x504') }] : []),
      ...(goods ? [{ ...forGoods(goods), resource_url: picture('goods') }] : []),
      { target_type: MARKET, resource_url: picture('market~足不出户~逛遍档口~当天拿货'), title: '逛市场' },
    ];
  },
  'spread-banner': () => [
    {
      target_type: LINK,
      resource_url: banner('spread~第一次拿货？~新人指南', '718x144'),
      keywords: '新人指南',
      link: topic(1),
    },
  ],
  'activity-banner': ({ zdid }) => [
    {
      target_type: LINK,
      resource_url: banner(`activity-${zdid}~限时活动~运费立减`, '750x140'),
      keywords: '限时活动',
      link: topic(2),
    },
  ],
  /** The children's channel. */
  banner: (place) =>
    some(place, searchStalls(place.world, { zdid: place.zdid, categories: ['164'] }), 3, 'children').map((stall) =>
      forStall(stall, '718x268'),
    ),
  /** Stalls that stand above the results of one search word each. */
  TS: ({ world, zdid }) =>
    recommendedCategoriesOf(zdid).flatMap(({ cid, name }) => {
      // Takes the first stall found, without dice. A category that has no flagship stall gets no
      // advert.
      const [stall] = searchStalls(world, { zdid, categories: [cid], isFlagship: true });
      return stall ? [{ ...forStall(stall, '718x160'), keywords: name }] : [];
    }),
  SLSJ: (place) =>
    some(place, searchStalls(place.world, { zdid: place.zdid, services: [SUPPLY_CHAIN] }), 6, 'supply').map((stall) =>
      forStall(stall, '718x268'),
    ),
  /** Stalls pay with their points for the first of these, and choose the pictures themselves. */
  JFDH: (place) => {
    // Paid adverts stand first, and drawn goods that are already among them are removed, so that
    // paid goods aren't shown a second time. With 3 paid ones, at most 37 others follow.
    const paid = forPoints(place);
    // The category is part of the draw's name, so each category has its own choice.
    const others = some(place, goodsOf(place), 40, `points ${place.category ?? ''}`).map(forGoods);
    return [...paid, ...others.filter((one) => paid.every(({ goods_id }) => goods_id !== one.goods_id))].slice(0, 40);
  },
  'top.baoyou.app': (place) => some(place, goodsOf(place, ['7']), 6, 'postage').map(forGoods),
  'user.banner': () => [
    {
      target_type: LINK,
      resource_url: banner('user-1~一件也能发~代发服务介绍', '718x180'),
      title: '代发服务介绍',
      link: topic(3),
    },
    {
      target_type: LINK,
      resource_url: banner('user-2~看样打版~源头工厂', '718x180'),
      title: '找工厂',
      link: '/pages/gongchang/list',
    },
  ],
  'shop.center.banner': ({ zdid }) => [
    { target_type: LINK, resource_url: banner(`center-${zdid}`, '718x180'), title: '档口经营课堂', link: topic(4) },
  ],
  'factory.ZGCLB': () =>
    [1, 2, 3].map((n) => ({
      target_type: LINK,
      resource_url: banner(`factory-${n}`, '750x320'),
      title: '源头工厂',
      link: topic(4 + n),
    })),
};

/**
 * Positions in this list are part of the advert ids. A placement inserted before others shifts the
 * ids of all that follow, while one added at the end leaves them alone.
 */
const titles = Object.keys(placements);

/** The adverts of one placement, in the order in which they are shown. */
export const advertsAt = (world: World, title: string, site: string | number, category?: string | number): Advert[] => {
  // A site that can't be read as a number counts as 0. For site 42, the first advert of
  // 'index.banner', at position 1, gets the id 420000 + 100 + 0 + 1 = 420101, which leaves each
  // placement 99 ids.
  const zdid = Number(site) || 0;
  // The cast lets unknown titles through. They find no function, and the result is an empty list.
  const make = placements[title as AdvertPlacement];
  // A category of 0 or '' means none.
  const contents = make?.({ world, zdid, category: category ? String(category) : undefined }) ?? [];
  return contents.map((content, index) => ({
    id: zdid * 10000 + titles.indexOf(title) * 100 + index + 1,
    title: '',
    link: '',
    goods_id: 0,
    shop_id: 0,
    site_id: asText(zdid),
    keywords: '',
    status: 1,
    spm: `${title}.${zdid}.${index + 1}`,
    ...content,
  }));
};

/**
 * An upper limit: there is one card for each goods drawn, so a list without goods has no cards,
 * even if there are stalls.
 */
const PROMOTES = 12;

/** Cards between the goods of a list. */
export const promotesAt = (world: World, title: string, zdid: number, category?: string): PromoteItem[] => {
  const place = { world, zdid, category };
  const stalls = searchStalls(world, { zdid, categories: category ? [category] : [] });
  const goods = some(place, goodsOf(place), PROMOTES, title);
  const chosen = some(place, stalls, PROMOTES, title);
  return goods.map((one, index) => {
    // Cards 3, 6, 9 and 12 show a stall. If too few stalls were drawn to reach that index, the
    // card shows its goods instead.
    const stall = index % 3 === 2 ? chosen[index] : undefined;
    return {
      id: zdid * 1000 + titles.length * 20 + index + 1,
      resource_url: banner(`card-${title.split('.')[0]}-${zdid}-${index}`, '370x568'),
      target_type: stall ? STALL : GOODS,
      link: '',
      goods_id: stall ? undefined : one.gid,
      shop_id: (stall ?? one.stall).sid,
      spm: `${title}.${zdid}.${index + 1}`,
    };
  });
};

/**
 * Topic ids run from `zdid * 100 + 1` to `zdid * 100 + 25`. The launch advert and the first top
 * banner link to the first two of them by the same sum, so both places must change together.
 */
const TOPICS = 25;

/** Pages that show goods of one theme. */
export const topicsOf = (world: World, zdid: number): SpecialTopic[] => {
  if (zdid === YOUNG_SITE) return [];
  // May be empty: the remainder is then NaN, no theme is found, and the titles end after the bar.
  const themes = recommendedCategoriesOf(zdid);
  // Moods and themes take turns independently. Topic 8, at index 7, has the second mood, and with
  // four themes the fourth theme.
  const moods = ['一周热卖', '早春上新', '直播同款', '百元内好货', '通勤穿搭', '小众设计'];
  return Array.from({ length: TOPICS }, (_, index) => {
    const id = zdid * 100 + index + 1;
    const theme = themes[index % themes.length]?.name ?? '';
    return {
      id,
      img: banner(`topic-${id}`, '686x320'),
      url: topic(id),
      title: `${moods[index % moods.length]}｜${theme}`,
      check_num: world.dice.between(60, 9000, 'topic', id),
    };
  });
};
