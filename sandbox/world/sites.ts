/*
 * Holds the sites in one table and derives the other lists from it when the module loads: `sites`
 * in the order of the table, and `provinces`, which group those same site objects. The lookups
 * give undefined for a number that isn't in the table.
 */
import type { Province, Site } from '@/framework/api/records/site';

type Row = [zdid: number, name: string, prefix: string, province: string, provinceName: string, goods: string];

/**
 * The order counts: `openStalls` takes the following row as a site's neighbour.
 */
const rows: Row[] = [
  [42, '广州', 'gz', '440000', '广东省', '连衣裙、t恤、牛仔等'],
  [48, '潮汕', 'cs', '440000', '广东省', '睡衣、文胸、家居服等'],
  [52, '新塘', 'xt', '440000', '广东省', '牛仔裤、牛仔外套等'],
  [43, '杭州', 'hz', '330000', '浙江省', '女装、羽绒服、真丝等'],
  [55, '白沟', 'baigou', '130000', '河北省', '箱包、手袋、双肩包等'],
  [46, '株洲', 'zz', '430000', '湖南省', '裤装、大码女装等'],
  [56, '葫芦岛', 'hld', '210000', '辽宁省', '泳装、沙滩裤等'],
  [44, '花都', 'huadu', '440000', '广东省', '皮具、皮带、钱包等'],
  [54, '揭阳', 'jy', '440000', '广东省', '拖鞋、凉鞋、童鞋等'],
  [28, '成都', 'cd', '510000', '四川省', '女鞋、单鞋、靴子等'],
  [41, '汕头', 'st', '440000', '广东省', '童装、玩具、毛织等'],
  [595, '泉州', 'qz', '350000', '福建省', '运动鞋、休闲服等'],
  [596, '清河', 'qh', '130000', '河北省', '羊绒衫、围巾等'],
  [597, '天门', 'tm', '420000', '湖北省', '卫衣、打底衫等'],
  [598, '义乌', 'yw', '330000', '浙江省', '饰品、袜子、百货等'],
];

/**
 * One site per row at the same index, which `provinces` relies on to find a site's province.
 */
export const sites: readonly Site[] = rows.map(([zdid, zd_name, zd_prefix, , , zd_desc]) => ({
  zdid,
  zd_name,
  zd_prefix,
  zd_desc,
  full_name: `${zd_name}(${zd_desc})`,
}));

/**
 * Provinces stand in the order of their first row. 440000 comes first and gathers 42, 48, 52, 44,
 * 54 and 41, although other provinces lie between them.
 */
export const provinces: readonly Province[] = [...new Set(rows.map(([, , , id]) => id))].map((id) => ({
  province_id: id,
  province_name: rows.find(([, , , province]) => province === id)?.[4] ?? '',
  sites: sites.filter((_, index) => rows[index]?.[3] === id),
}));

export const provinceOf = (zdid: number): Province | undefined =>
  provinces.find((province) => province.sites.some((site) => site.zdid === zdid));

/** A young site: no topics, no spot goods, no supply chain, no hot words, no live rooms, no factories. */
export const YOUNG_SITE = 597;

/** Sites come as numbers here and as texts there. */
export const findSite = (zdid: number | string | undefined): Site | undefined =>
  sites.find((site) => String(site.zdid) === String(zdid));
