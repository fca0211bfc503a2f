import type { Stall } from '../stalls/stalls';
import type { World } from '../World';

/** Long names, as owners write them to be found by every keyword. */
export const wildStall = (world: World, stall: Stall): Stall => {
  const { sid, shopName, floor, services } = stall;
  const dangkouNo = `${floor.name.slice(0, 1)}楼A区${100 + (sid % 90)}-${102 + (sid % 90)}档`;
  return {
    ...stall,
    isWild: true,
    shopName: `${shopName}（源头实力工厂直供·支持一件代发）`,
    dangkouNo,
    address: `${stall.address}（${dangkouNo}，扶梯上来左手边第三家）`,
    vipLevel: world.dice.between(0, 4, 'wild', sid),
    isGold: true,
    isRed: true,
    renqi: 10,
    services: [...new Set([...services, 1, 2, 3, 4, 5, 9, 12, 17])].toSorted((one, other) => one - other),
    notice: '新款每天上午十点更新，支持一件起批，满30件包邮，质量问题包换，色差和线头不算质量问题。'.repeat(3),
    hasPostageDiscount: true,
    discount: 3,
  };
};
