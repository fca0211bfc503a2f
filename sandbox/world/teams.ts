import type { DaifaTeam } from '@/framework/api/records/team';
import { findSite, provinceOf } from './sites';
import { marketsOf } from './stalls/markets';
import { isWild } from './wild/wildness';
import { areaOf, type World } from './World';

/** A dropship team with the markets where it fetches goods. */
export interface Team {
  zdid: number;
  markets: number[];
  record: DaifaTeam;
}

/** Every site has one team for spot goods, one where buyers can pick up, and one that leaves out the last market. */
const kinds = [
  { name: '现货快发', tag: '1', misses: 0 },
  { name: '代发中心', tag: '3', misses: 0 },
  { name: '小分队', tag: '', misses: 1 },
];

const teamsOf = areaOf((world: World, zdid: number): Team[] => {
  const city = findSite(zdid)?.zd_name ?? '';
  const { province_id, province_name } = provinceOf(zdid) ?? {};
  const province = Number(province_id);
  const markets = marketsOf(zdid);
  return kinds.map(({ name, tag, misses }, index): Team => {
    const id = zdid * 10 + index + 1;
    const address = `${city}市${markets[0]?.name}旁${index + 1}号仓`;
    // No landline number begins with 0 after its area code, so these belong to nobody.
    const phone = `020-0${id}00${index}`;
    return {
      zdid,
      markets: markets.slice(0, markets.length - misses).map((market) => market.id),
      record: {
        id,
        serviceName: isWild(world, 2) ? `${city}各大批发市场联合${name}（含郊区分仓）` : `${city}${name}`,
        tag,
        priority: kinds.length - index,
        serviceSite: zdid,
        serviceFee: 150,
        serviceCheckFee: index < 2 ? 50 : 0,
        deliveryVideoFee: index < 2 ? 100 : 0,
        returnVideoFee: index < 2 ? 100 : 0,
        displayServiceFeeToPostage: index === 2,
        mobile: phone,
        qq: String(80000000 + id),
        wangwang: `tavo_team_${id}`,
        wechat: '',
        cloudService: '',
        otherContact: '',
        returnContact: `${name}售后`,
        returnPhone: phone,
        returnAddress: address.replace(`${city}市`, ''),
        returnProvinceCityDistrict: `${province_name}${city}市`,
        deliveryProvince: province,
        deliveryCity: province + 100,
        deliveryDistrict: province + 104,
        deliveryContact: name,
        deliveryPhone: phone,
        deliveryAddress: address,
        selfPickupLocation: tag === '3' ? address : '',
        selfPickupLocUrl: '',
      },
    };
  });
});

/** The teams that serve all the given markets, the best first. */
export const teamsFor = (world: World, zdid: number, markets: readonly number[]): Team[] =>
  teamsOf(world, zdid).filter((team) => markets.every((market) => team.markets.includes(Number(market))));

/** Each number begins with the site's. */
export const findTeam = (world: World, id: number | string): Team | undefined =>
  teamsOf(world, Math.floor(Number(id) / 10)).find(({ record }) => record.id === Number(id));

/** Ends the service of all teams at a market. */
export const leaveMarket = (world: World, zdid: number, market: number): void => {
  for (const team of teamsOf(world, zdid)) team.markets = team.markets.filter((id) => id !== market);
};
