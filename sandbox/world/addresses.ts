/*
 * Keeps an address book for each account and parses pasted addresses. A book is one array, made on
 * first use, and adding, changing and removing all work on that same array. Adding and changing
 * finish by settling which address is the default. Parsing needs no world: it cuts region names
 * off the front of the text, from the province downwards.
 */
import type { Address, AnalysedAddress, NewAddress, Region } from '@/framework/api/records/address';
import { isInRegion, regionLevels, getChildRegions, regionPathTo } from '@/framework/config/regionTable';
import type { Account } from './accounts';
import { areaOf, type World } from './World';
import { isWild } from './wild/wildness';

/**
 * The six receivers get 500001 to 500006 and the two senders 500007 and 500008.
 */
const FIRST_ID = 500001;

const nameOf = (way: readonly Region[]): string => way.map(({ name }) => name).join('');

/**
 * District and address may be empty, as they are for the senders.
 */
type Line = [name: string, mobile: string, district: string, address: string];

const receivers: Line[] = [
  ['林晓雯', '13800135672', '330110', '五常街道联胜路 18 号 3 幢 602 室 晓雯的小店'],
  ['陈若溪', '15988762043', '440118', '新塘街道荔新十二路 96 号 12 栋 3 单元 1502，放门口鞋柜上，请勿放快递柜'],
  ['许安然', '18755109326', '340104', '高新路 88 号 尚品国际 A 座 2109'],
  ['何梓萱', '13342607718', '510107', '锦城大道 539 号 盈创动力大厦 C 座 一楼前台'],
  ['沈静怡', '15021736604', '310104', '漕宝路 1108 弄 27 号 401 室'],
  ['苏晚', '13400000000-7079', '350102', '五四路 162 号 华城国际北楼 1903'],
];
const senders: Line[] = [
  ['小满女装', '13800000001', '', ''],
  ['林小满', '13600136000', '', ''],
];

const LONG_NAME = '阿依古丽·买买提江（小满女装旗舰店）';
const LONG_ADDRESS =
  '天山区解放南路街道国际大巴扎步行街 8 号宴艺大剧院旁边红色大门进去左手边第二个楼梯上三楼，看到写着“小满女装”的牌子右转到底，白天没人请放楼下便利店，晚上八点以后送上门，到之前请先打电话，不要放快递柜也不要放门卫室，谢谢师傅';

const story = (world: World, lines: readonly Line[], type: Address['type'], firstId: number): Address[] =>
  lines.map(([name, mobile, district, address], index) => {
    const isLong = isWild(world, index + 1);
    // An empty district is stored as '0', and so are province and city if the path lacks them.
    const way = regionPathTo(district);
    const [province, city] = way;
    return {
      id: String(firstId + index),
      type,
      name: isLong ? LONG_NAME : name,
      mobile: isLong ? '13400000000-7079001' : mobile,
      provinceID: province?.id ?? '0',
      cityID: city?.id ?? '0',
      districtID: district || '0',
      provinceCityDistrict: nameOf(way),
      address: isLong && address ? LONG_ADDRESS : address,
      isDefault: index === 0 ? 1 : 0,
    };
  });

/** The latest first. */
export const addressesOf = areaOf((world: World, { scenario }: Account): Address[] => {
  // Accounts of other scenarios start with an empty book.
  if (scenario !== 'buyer-full' && scenario !== 'buyer-long') return [];
  return [
    ...story(world, receivers, 'receiver', FIRST_ID),
    ...story(world, senders, 'sender', FIRST_ID + receivers.length),
  ];
});

/** There is one default of each type. */
const ensureOneDefault = (addresses: readonly Address[], latest: Address): void => {
  // An address that isn't the default leaves the flags of the others as they are.
  if (!latest.isDefault) return;
  // Compares by identity, so `latest` must be the stored object itself and not a copy, or it would
  // lose its own flag. Receivers and senders don't affect each other.
  for (const other of addresses) if (other !== latest && other.type === latest.type) other.isDefault = 0;
};

const nowhere = { provinceID: '0', cityID: '0', districtID: '0', provinceCityDistrict: '', address: '' };

export const addAddress = (world: World, owner: Account, given: NewAddress): Address => {
  const addresses = addressesOf(world, owner);
  // One above the highest number in the book: 500009 after the eight initial addresses, 500002 in
  // an empty book.
  const id = Math.max(FIRST_ID, ...addresses.map((address) => Number(address.id))) + 1;
  // The order matters: given fields replace the empty region, and the new id replaces whatever id
  // came along.
  const added: Address = { ...nowhere, ...given, id: String(id) };
  addresses.unshift(added);
  ensureOneDefault(addresses, added);
  return added;
};

export const changeAddress = (world: World, owner: Account, change: NewAddress & { id: string }): boolean => {
  const addresses = addressesOf(world, owner);
  const changed = addresses.find(({ id }) => id === String(change.id));
  if (!changed) return false;
  Object.assign(changed, change);
  ensureOneDefault(addresses, changed);
  return true;
};

export const removeAddresses = (world: World, owner: Account, ids: readonly string[]): void => {
  const addresses = addressesOf(world, owner);
  const kept = addresses.filter(({ id }) => !ids.map(String).includes(id));
  // Replaces the contents in place, because `addressesOf` keeps handing out this one array.
  // Assigning a new array here would change nothing in the book.
  addresses.splice(0, addresses.length, ...kept);
};

/** Splits the region names off a text, as long as each lies in the previous one and is written in full. */
const parseRegions = (text: string, parent = '0'): { way: Region[]; rest: string } => {
  const rest = text.trimStart();
  // Below a province, whose id ends in "0000", its districts are tried as well as its direct
  // children, so a text may leave out the city. The root '0' doesn't end that way and offers only
  // its children.
  const districts = parent.endsWith('0000') ? (regionLevels[2] ?? []).filter(({ id }) => isInRegion(id, parent)) : [];
  const next = [...getChildRegions(parent), ...districts].find(({ name }) => rest.startsWith(name));
  // The way is looked up from the last region found and not collected from the text, so it also
  // has a city that the text left out.
  if (!next) return { way: regionPathTo(parent), rest };
  return parseRegions(rest.slice(next.name.length), next.id);
};

/**
 * A name without spaces or commas, then at least 11 digits or hyphens, so "13400000000-7079" fits
 * too, then the place on a single line.
 */
const TIDY = /^([^\s,，]+)[\s,，]+([\d-]{11,})[\s,，]+(.+)$/;

/** Parses a pasted address. It only understands tidy texts: "name, phone, place". */
export const analyse = (text: string): AnalysedAddress => {
  const [, name = '', mobile = '', place = ''] = TIDY.exec(text) ?? [];
  const { way, rest } = parseRegions(place);
  // Without a complete way down to the district nothing is split: the whole text becomes the
  // address, the name stays empty, and only the first run of a 1 and ten more digits is picked out
  // as the phone number.
  if (way.length < 3) return { ...nowhere, name: '', mobile: /1\d{10}/.exec(text)?.[0] ?? '', address: text };
  const [provinceID = '0', cityID = '0', districtID = '0'] = way.map(({ id }) => id);
  return { name, mobile, provinceID, cityID, districtID, provinceCityDistrict: nameOf(way), address: rest };
};
