import type { ReactNode } from 'react';
import type { OrderRecord, PackageRecord } from '@/framework/api/records/order';
import type { DaifaTeam } from '@/framework/api/records/team';
import { checkOrderIsPickBySelf } from '@/utils/order/orderChecks';
import { hasPickUpCard, OrderPickUpBlock } from './OrderPickUpBlock';
import { OrderReceiverBlock } from './OrderReceiverBlock';
import { OrderStatusPanel } from './OrderStatusPanel';
import { PackageGoodsBlocks } from './PackageGoodsBlocks';

interface Props {
  order: OrderRecord;
  pkg: PackageRecord;
  team?: DaifaTeam;
  clockOffset: number;
  onTimeUp: () => void;
  /** What stands below the goods. */
  children: ReactNode;
}

/** The status, the receiver and the goods of one package. */
export const OrderPackagePanel = ({ order, pkg, team, clockOffset, onTimeUp, children }: Props) => {
  const isPickUp = checkOrderIsPickBySelf(order);
  const card = isPickUp ? (
    hasPickUpCard(pkg) && <OrderPickUpBlock pkg={pkg} team={team} />
  ) : (
    <OrderReceiverBlock order={order} pkg={pkg} />
  );
  return (
    <>
      <OrderStatusPanel order={order} pkg={pkg} clockOffset={clockOffset} onTimeUp={onTimeUp} isAlone={!card} />
      {card}
      <PackageGoodsBlocks lines={pkg.sameType} isPickUp={isPickUp}>
        {children}
      </PackageGoodsBlocks>
    </>
  );
};
