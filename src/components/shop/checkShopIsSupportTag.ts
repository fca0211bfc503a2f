/** The ids of a stall's services: a list, or one text joined by ",". */
export type ServiceNumbers = string | number | readonly (string | number)[];

/** Whether a stall offers a service (`EShopService`). */
export const checkShopIsSupportTag = (
  shop: { serviceNum?: ServiceNumbers | null } | null | undefined,
  service: number | string,
): boolean => {
  const offered = shop?.serviceNum ?? [];
  return (typeof offered === 'object' ? offered.map(String) : String(offered).split(',')).includes(String(service));
};
