/** What a press on an advert opens. */
export const targetType = {
  link: '10',
  item: '20',
  shop: '30',
  market: '40',
  daifa: '50',
  user: '60',
  factoryDetail: '80',
} as const;
