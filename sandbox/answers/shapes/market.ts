import type { Floor as FloorRecord, Market as MarketRecord } from '@/framework/api/records/stall';
import type { Floor, Market } from '../../world/stalls/markets';

const floorRecord = ({ id, name, market }: Floor): FloorRecord => ({
  id,
  zdid: market.zdid,
  market_name: name,
  alias_name: name,
  market_level: 2,
  father_id: market.id,
});

export const marketRecord = ({ id, zdid, name, alias, floors }: Market): MarketRecord => ({
  id,
  zdid,
  market_name: name,
  alias_name: alias,
  market_level: 1,
  floor: floors.map(floorRecord),
});

export const floorRecords = (market: Market | undefined): FloorRecord[] => (market?.floors ?? []).map(floorRecord);
