import type { ImageSourcePropType } from 'react-native';
import icon_36h_deliver from '@/components/vosk-img/icon_36h_deliver.png';
import icon_post_free_m from '@/components/vosk-img/icon_post_free_m.png';
import icon_prepare from '@/components/vosk-img/icon_prepare.png';
import icon_recommend from '@/components/vosk-img/icon_recommend.png';
import icon_shipai_v3 from '@/components/vosk-img/icon_shipai_v3.png';
import icon_xianhuo_v2 from '@/components/vosk-img/icon_xianhuo_v2.png';
import { ESite } from '@/framework/config/enums/sites';
import {
  checkIsDeliverIn36H,
  checkIsDiscountRelease,
  checkIsPostageFree,
  checkIsSpotDiscount,
} from '@/utils/item/tags';
import type { GoodsItem } from '../GoodsItem';

interface Mark {
  name: string;
  picture: ImageSourcePropType;
  width: number;
}

export interface TitleIconChoice {
  showIconWithPrepare?: boolean;
  showIconWithRecommend?: boolean;
  showIconWithPostFree?: boolean;
}

const badges = {
  realShot: { name: '实拍', picture: icon_shipai_v3, width: 40 },
  spot: { name: '现货', picture: icon_xianhuo_v2, width: 40 },
  delivery: { name: '36小时发货', picture: icon_36h_deliver, width: 54 },
} satisfies Record<string, Mark>;

const titleIcons = {
  prepare: { name: '预售', picture: icon_prepare, width: 47 },
  recommend: { name: '推荐', picture: icon_recommend, width: 49 },
  postFree: { name: '包邮', picture: icon_post_free_m, width: 53 },
} satisfies Record<string, Mark>;

const present = <Value extends object | string>(list: readonly (Value | false)[]): Value[] =>
  list.filter((value): value is Value => value !== false);

type Badged = Pick<GoodsItem, 'is_shipai' | 'is_real_shot' | 'is_available' | 'zdid' | 'tags'>;

/** The badges at the picture's edge, from top to bottom. Only one site distinguishes spot goods. */
export const badgesOf = (goods: Badged): Mark[] =>
  present([
    (goods.is_shipai === 1 || goods.is_real_shot === 1) && badges.realShot,
    goods.is_available === 1 && goods.zdid === ESite.GZ && badges.spot,
    checkIsDeliverIn36H(goods) && badges.delivery,
  ]);

/** The labels in front of the title. */
export const titleIconsOf = (goods: GoodsItem, choice: TitleIconChoice): Mark[] =>
  present([
    Boolean(choice.showIconWithPrepare && goods.is_pre_sale) && titleIcons.prepare,
    Boolean(choice.showIconWithRecommend && goods.item_extend?.recommend) && titleIcons.recommend,
    Boolean(choice.showIconWithPostFree && checkIsPostageFree(goods)) && titleIcons.postFree,
  ]);

export const discountsOf = (goods: GoodsItem): string[] =>
  present([
    Boolean(goods.isPostageDiscount) && '运费立减',
    checkIsSpotDiscount(goods) && '现货立减',
    checkIsDiscountRelease(goods) && '立减大放送',
  ]);

export const hasVideo = ({ has_video, item_extend, video_url }: GoodsItem): boolean =>
  Boolean(has_video || item_extend?.is_video || video_url);
