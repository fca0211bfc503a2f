import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { ApiClient } from '@/framework/api/ApiClient';
import type { BillFilterDeprecate, BillItemDeprecate } from '@/framework/api/records/wallet';
import { chinaTime } from '@/framework/date/ChinaTime';
import { Navigator } from '@/framework/navigation/Navigator';
import type { StateKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { useStored } from '@/framework/store/useStored';
import { useListUtils } from '@/parts/list/useListUtils';
import { toastFailure } from '@/utils/common/toastFailure';
import { BillBar } from './bills/BillBar';
import { openBillFilter, type BillFilters } from './bills/BillFilter';
import { BillScreen } from './bills/BillScreen';
import { BillList } from './bills/BillList';
import { BillRow } from './bills/BillRow';
import { oldKindOf } from './bills/kinds';
import { dayText } from './bills/months';

const ALL = 'all';
const WITHDRAWAL = 'withdrawal';
const ALL_BILLS: BillFilters = { kind: ALL, state: ALL };

/** Shown until the others are loaded. */
const initialKinds: BillFilterDeprecate[] = [{ value: ALL, name: '全部' }];

const dayOf = ({ created_at }: BillItemDeprecate) => chinaTime((created_at ?? '').slice(0, 10));

/** The choices never change, so they are loaded once. */
const loadFilterChoices = async (
  key: StateKey<BillFilterDeprecate[]>,
  fetchChoices: () => Promise<{ data: BillFilterDeprecate[] }>,
  failureText: string,
): Promise<void> => {
  if (Store.get(key)?.length) return;
  try {
    Store.update(key, (await fetchChoices()).data);
  } catch (error) {
    toastFailure(error, failureText);
  }
};

const Bills = ({ filters: { kind = ALL, state = ALL } }: { filters: BillFilters }) => {
  const params = useMemo(() => ({ page_size: 20, type: kind, audit_status: state }), [kind, state]);
  const { pages, view, init, onRefresh } = useListUtils({
    api: (query: typeof params & { page: number; pageSize: number }) => ApiClient.user.getPayment(query),
    pageSize: 20,
    params,
    transformRes: ({ data }) => ({ items: data.items.flatMap(({ list }) => list), total: data.pageInfo?.total }),
    keyOf: ({ id }: BillItemDeprecate) => id,
  });
  useLayoutEffect(() => void init(), [params, init]);
  const renderBill = (bill: BillItemDeprecate) => (
    <BillRow
      icon={oldKindOf(bill.type).icon}
      title={bill.title || oldKindOf(bill.type).name}
      about={bill.order_id ? `订单号:${bill.order_id}` : ''}
      money={bill.how_many}
      note={dayText(dayOf(bill))}
      onPress={() => Navigator.to('ROUTES_BILL_DETAIL_DEPRECATE', { bill })}
    />
  );
  return <BillList pages={pages} view={view} onRefresh={onRefresh} dayOf={dayOf} renderBill={renderBill} />;
};

/** Bills from before the wallet. */
export default function BillListDeprecateScreen() {
  const [filters, setFilters] = useState(ALL_BILLS);
  const kinds = useStored(STATEKEYS.USER_BILL_TYPES_DEPRECATE) ?? initialKinds;
  useEffect(() => {
    const { USER_BILL_TYPES_DEPRECATE, USER_BILL_STATUS_DEPRECATE } = STATEKEYS;
    void loadFilterChoices(USER_BILL_TYPES_DEPRECATE, () => ApiClient.user.getPaymentNav(), '获取交易业务类型失败');
    void loadFilterChoices(USER_BILL_STATUS_DEPRECATE, () => ApiClient.user.getPaymentStatus(), '获取交易审核状态失败');
  }, []);

  const openFilter = (): void =>
    openBillFilter('bill_list_filter_deprecate', {
      filters,
      none: ALL_BILLS,
      onConfirm: setFilters,
      sectionsFor: ({ kind }) => [
        { title: '类型', field: 'kind', choices: kinds },
        // Only withdrawals have a review status.
        ...(kind === WITHDRAWAL
          ? [
              {
                title: '状态',
                field: 'state' as const,
                choices: Store.get(STATEKEYS.USER_BILL_STATUS_DEPRECATE) ?? [],
              },
            ]
          : []),
      ],
    });
  return (
    <BillScreen title="交易记录" onSwitch={() => Navigator.replace('ROUTES_BILL_LIST')}>
      <BillBar
        kinds={kinds}
        kind={filters.kind}
        isFiltering={filters.kind !== ALL || filters.state !== ALL}
        onChoose={(kind) => setFilters({ kind, state: ALL })}
        onFilter={openFilter}
      />
      <Bills filters={filters} />
    </BillScreen>
  );
}
