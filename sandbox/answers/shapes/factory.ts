import type { Factory, FactoryDetail } from '@/framework/api/records/factory';
import { factoryPictures, type FactoryEntry } from '../../world/factories/factories';
import { flag } from './flag';

const named = ({ offers }: FactoryEntry, group: number): { name: string }[] =>
  offers.filter((offer) => offer.group === group).map(({ name }) => ({ name }));

export const factoryRow = (factory: FactoryEntry, isCollected: boolean): Factory => ({
  id: factory.id,
  name: factory.name,
  type: factory.kind,
  cases: factoryPictures(factory).map((picture, index) => ({
    picture,
    content: `${factory.categories[index % factory.categories.length]?.name ?? ''} 样衣${index + 1}`,
    title: '',
  })),
  categorys: factory.categories.map(({ id, name }) => ({ id, name })),
  cityName: factory.city.name,
  minEmployeesCount: factory.employees[0],
  maxEmployeesCount: factory.employees[1],
  minEstablishYear: factory.years[0],
  maxEstablishYear: factory.years[1],
  minArea: factory.area[0],
  maxArea: factory.area[1],
  isStrength: flag(factory.isStrong),
  depositPaid: factory.deposit,
  services: named(factory, 1),
  intentionCount: factory.asked,
  isCollect: flag(isCollected),
});

const contactsOf = ({ phones, id }: FactoryEntry): Partial<FactoryDetail> => ({
  contactNumber: phones[0] ?? '',
  contactNumber2: phones[1] ?? '',
  wangWang: `factory${id}`,
  qqNumber: `80${id}01`,
  wechatNumber: `gc${id}`,
});

export const factoryDetail = (factory: FactoryEntry, isCollected: boolean, hasContacts: boolean): FactoryDetail => ({
  ...factoryRow(factory, isCollected),
  shopID: factory.stall?.sid,
  shopSignsSmallPhoto: `/pictures/banners/factory-${factory.id}~${factory.categories[0]?.name ?? ''}源头工厂~${factory.name.slice(0, 4)}-1125x393.jpg`,
  remark: factory.notice,
  address: factory.address,
  locationURl: `/pages/map?address=${encodeURIComponent(factory.address)}`,
  processingMethods: named(factory, 2),
  foundryModels: named(factory, 3),
  photos: factoryPictures(factory).slice(0, 3),
  minAnnualTurnover: factory.turnover[0],
  maxAnnualTurnover: factory.turnover[1],
  minDailyCount: factory.daily[0],
  maxDailyCount: factory.daily[1],
  minReserveCount: factory.leastOrder[0],
  maxReserveCount: factory.leastOrder[1],
  ...(hasContacts && contactsOf(factory)),
});
