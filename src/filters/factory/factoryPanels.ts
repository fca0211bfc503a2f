import type { FactoryListQuery, FactoryTypeGroup } from '@/framework/api/records/factory';
import { factoryOrders } from '@/parts/factory/factoryOrders';
import { figureNames, DataType } from '@/parts/factory/getFormatedOverview';
import { employeeRanges, orderRanges, yearRanges, type FigureRange } from '@/parts/factory/ranges';
import type { FilterItem, FilterPanel } from '../FilterPanel';

type Parameter = keyof FactoryListQuery;

const item = (name: string, type: Parameter, value: number | string): FilterItem => ({
  name,
  values: [{ type, value }],
});

const rangePanel = (
  key: string,
  figure: DataType,
  ranges: readonly FigureRange[],
  [least, most]: readonly [Parameter, Parameter],
): FilterPanel => ({
  key,
  panelName: figureNames[figure],
  numberOfLine: 3,
  items: ranges.map(({ name, min, max }) => ({
    name,
    values: [
      { type: least, value: min },
      { type: most, value: max },
    ],
  })),
});

export const employeeFilterPanel = rangePanel('employeeFilterPanel', DataType.employeesCount, employeeRanges, [
  'minEmployeesCount',
  'maxEmployeesCount',
]);

export const establishYearFilterPanel = rangePanel('establishYearFilterPanel', DataType.establishYear, yearRanges, [
  'minEstablishYear',
  'maxEstablishYear',
]);

export const reserveCountFilterPanel = rangePanel('reserveCountFilterPanel', DataType.reserveCount, orderRanges, [
  'minReserveCount',
  'maxReserveCount',
]);

const orders = factoryOrders.map(({ name, sort }) => item(name, 'sort', sort));

export const sortFilterPanel: FilterPanel = {
  key: 'sortFilterPanel',
  items: orders,
  defaultValue: orders.slice(0, 1),
};

export const typeFilterPanel: FilterPanel = {
  key: 'typeFilterPanel',
  panelName: '工厂类型',
  numberOfLine: 3,
  items: [item('企业工厂', 'type', 0), item('个人工厂', 'type', 1), item('面料商家', 'type', 2)],
};

const servicePanel = (
  key: string,
  panelName: string,
  groups: readonly FactoryTypeGroup[],
  groupID: FactoryTypeGroup['groupID'],
): FilterPanel => ({
  key,
  panelName,
  numberOfLine: 3,
  maxSelected: -1,
  items: (groups.find((group) => group.groupID === groupID)?.list ?? []).map(({ id, name }) =>
    item(name, 'typeIDs', id),
  ),
});

/** The side panel of the factory lists, with the services of the platform's dictionary. */
export const otherFactoryPanels = (groups: readonly FactoryTypeGroup[]): readonly FilterPanel[] => [
  employeeFilterPanel,
  reserveCountFilterPanel,
  establishYearFilterPanel,
  servicePanel('processingMethodPanel', '加工方式', groups, 2),
  typeFilterPanel,
  servicePanel('factoryServicePanel', '工厂服务', groups, 1),
];
