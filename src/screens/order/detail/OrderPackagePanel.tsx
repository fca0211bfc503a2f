import type { OrderRecord, PackageRecord } from '../../../framework/api/records/order';
import type { DaifaTeam } from '../../../framework/api/records/team';
import { checkOrderIsPickBySelf } from '../../../utils/order/orderChecks';
import { OrderPickUpBlock } from './OrderPickUpBlock';
import { OrderReceiverBlock } from './OrderReceiverBlock';
import { OrderStatusPanel } from './OrderStatusPanel';
import { PackageGoodsBlocks } from './PackageGoodsBlocks';

interface Props {
  order: OrderRecord;
  pkg: PackageRecord;
  team?: DaifaTeam;
  clockLead: number;
  onTimeUp: () => void;
}

/** Where one package stands, where it goes and what it holds. */
export const OrderPackagePanel = ({ order, pkg, team, clockLead, onTimeUp }: Props) => {
  const isPickUp = checkOrderIsPickBySelf(order);
  return (
    <>
      <OrderStatusPanel order={order} pkg={pkg} clockLead={clockLead} onTimeUp={onTimeUp} />
      {isPickUp ? <OrderPickUpBlock pkg={pkg} team={team} /> : <OrderReceiverBlock order={order} pkg={pkg} />}
      <PackageGoodsBlocks lines={pkg.sameType} isPickUp={isPickUp} />
    </>
  );
};
