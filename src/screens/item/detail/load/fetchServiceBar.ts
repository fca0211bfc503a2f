/*
 * Turns a stall's service numbers into titles and descriptions from the site's dictionary. The
 * wording is kept apart from the loading, so it can be tested without a request; without a
 * dictionary only the real-shot entry can remain.
 */
import type { SiteService } from '@/framework/api/records/dictionary';
import { getShopServiceDict } from '@/utils/shop/getShopServiceDict';
import type { ServiceItem } from '../GoodsPage';

const REAL_SHOT: ServiceItem = {
  title: '实拍宝贝',
  desc: '本商品已通过Tavo网实拍验证，如有异议可跟官方客服反馈，对商品发起实拍申诉。',
};

/**
 * Missing parts are dropped before joining, so a service without `illustrate` gets an empty
 * description.
 */
const describe = ({ illustrate }: Partial<SiteService>): string =>
  [illustrate?.promise, ...(illustrate?.details ?? [])].filter(Boolean).join(' ');

/** Words for the stall's service numbers; a number that the site doesn't word is left out. */
export const toServiceItems = (
  numbers: readonly (number | string)[],
  services: readonly SiteService[],
  isRealShot: boolean,
): ServiceItem[] => [
  ...(isRealShot ? [REAL_SHOT] : []),
  ...numbers.flatMap((value) => {
    // Compared as text, because 7 and "7" mean the same service.
    const service = services.find((one) => String(one.value) === String(value));
    return service ? [{ value, title: service.text ?? '', desc: describe(service) }] : [];
  }),
];

export const fetchServiceBar = async (
  numbers: readonly (number | string)[] = [],
  isRealShot: boolean,
): Promise<ServiceItem[]> => toServiceItems(numbers, (await getShopServiceDict()) ?? [], isRealShot);
