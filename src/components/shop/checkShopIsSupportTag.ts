/** The ids of a stall's services: a list, or one text joined by ",". */
export type ServiceNumbers = string | number | readonly (string | number)[];

/** Whether a stall offers a service (`EShopService`). */
export const checkShopIsSupportTag = (
  shop: { serviceNum?: ServiceNumbers | null } | null | undefined,
  service: number | string,
): boolean => {
  const services = shop?.serviceNum ?? [];
  return (typeof services === 'object' ? services.map(String) : String(services).split(',')).includes(String(service));
};
