import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { ApiClient } from '@/framework/api/ApiClient';
import type { BillItem, BillQuery } from '@/framework/api/records/wallet';
import { chinaTime } from '@/framework/date/ChinaTime';
import { Navigator } from '@/framework/navigation/Navigator';
import type { BillNames } from './routes';
import { checkBillSwitchNoti, onBillSwitchLayout } from '@/parts/guidance/measuredTips';
import { useListUtils } from '@/parts/list/useListUtils';
import { formatPrice } from '@/utils/common/formatPrice';
import { toYuan } from '@/utils/money/fen';
import { getBusinessMap } from '@/utils/order/getBusinessMap';
import { BillBar } from './bills/BillBar';
import { openBillFilter, type BillChoice, type BillFilters } from './bills/BillFilter';
import { BillScreen } from './bills/BillScreen';
import { BillList } from './bills/BillList';
import { BillRow } from './bills/BillRow';
import { billKinds, kindOf } from './bills/kinds';
import { dayText } from './bills/months';

const dayOf = ({ created }: BillItem) => chinaTime(created);

const ALL_BILLS: BillFilters = { kind: undefined, state: undefined };

const NO_NAMES: BillNames = { businessMap: new Map(), typeMap: new Map() };

const loadNames = async (): Promise<BillNames> => ({ ...NO_NAMES, ...(await getBusinessMap()) });

const choicesOf = (names: BillNames['businessMap' | 'typeMap']): BillChoice[] =>
  [...names].map(([value, name]) => ({ value: value === undefined ? undefined : String(value), name }));

const toQuery = ({ kind, state }: BillFilters): BillQuery => ({
  ...(kind && { businessID: kind }),
  ...(state && { type: state }),
});

const Bills = ({ filters, names }: { filters: BillFilters; names: BillNames }) => {
  const { pages, view, init, onRefresh } = useListUtils({
    api: (query: BillQuery) => ApiClient.pay.getBills(query),
    pageSize: 20,
    params: useMemo(() => toQuery(filters), [filters]),
    keyOf: ({ id }: BillItem) => id,
    reloadAfter: '5 minutes',
  });
  // Before the first paint: a list that hasn't started loading would look empty.
  useLayoutEffect(() => void init(), [filters, init]);
  const renderBill = (bill: BillItem) => {
    const { businessID, money, freezeMoney, sourceRequestContent, content, balance } = bill;
    const name = names.businessMap.get(businessID) ?? kindOf(businessID).name;
    return (
      <BillRow
        icon={kindOf(businessID).icon}
        title={`${name} ${dayText(dayOf(bill))}`}
        about={sourceRequestContent || content}
        money={toYuan(money || freezeMoney)}
        note={balance == null ? '' : `余额 ${formatPrice(toYuan(balance))}`}
        onPress={() => Navigator.to('ROUTES_BILL_DETAIL', { bill, ...names })}
      />
    );
  };
  return <BillList pages={pages} view={view} onRefresh={onRefresh} dayOf={dayOf} renderBill={renderBill} />;
};

/** All transactions of the wallet. */
export default function BillListScreen() {
  const [names, setNames] = useState(NO_NAMES);
  const [filters, setFilters] = useState(ALL_BILLS);
  useEffect(() => {
    const load = async (): Promise<void> => {
      await Navigator.checkTransition();
      void checkBillSwitchNoti();
      setNames(await loadNames());
    };
    void load();
  }, []);

  const openFilter = async (): Promise<void> => {
    const loadedNames = names.typeMap.size > 0 ? names : await loadNames();
    const { businessMap, typeMap } = loadedNames;
    // The error has already been shown.
    if (typeMap.size === 0) return;
    setNames(loadedNames);
    openBillFilter('bill_list_filter', {
      filters,
      none: ALL_BILLS,
      onConfirm: setFilters,
      sectionsFor: () => [
        { title: '业务类型', field: 'kind', choices: choicesOf(businessMap) },
        { title: '交易状态', field: 'state', choices: choicesOf(typeMap) },
      ],
    });
  };
  return (
    <BillScreen
      title="账单(新)"
      switchRef={onBillSwitchLayout}
      onSwitch={() => Navigator.replace('ROUTES_BILL_LIST_DEPRECATE')}
    >
      <BillBar
        kinds={billKinds}
        kind={filters.kind}
        isFiltering={Boolean(filters.kind ?? filters.state)}
        onChoose={(kind) => setFilters({ ...filters, kind })}
        onFilter={openFilter}
      />
      <Bills filters={filters} names={names} />
    </BillScreen>
  );
}
