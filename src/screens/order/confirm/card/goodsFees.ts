import type { Fen } from '@/framework/api/records/money';
import type { FeeAmount, OrderFee } from '@/framework/api/records/order';

/** The amounts in the goods summary of a site. */
export interface GoodsFees {
  amount: Fen;
  /** Quality checks and the team's service, to be paid. */
  daifaFee: Fen;
  daifaFreeTitle: string;
  videoFee: Fen;
  /** The discounts of the platform and of the stalls. */
  discount: Fen;
}

const noFee: FeeAmount = { original: 0, discount: 0 };

const savedOn = ({ original, discount }: FeeAmount): Fen => original - discount;

const titleOf = (checks: Fen, service: Fen): string => {
  if (checks && service) return '质检和服务';
  if (checks) return '质检费';
  return service ? '服务费' : '';
};

/** `isInPostage`: the team shows its service fee there. */
export const goodsFees = (fee: OrderFee, stallDiscount: Fen, isInPostage = false): GoodsFees => {
  const { goodsTotal, qcFee, daifaServiceFee, videoFee, total } = fee;
  const service = isInPostage ? noFee : daifaServiceFee;
  return {
    amount: goodsTotal.original,
    daifaFee: qcFee.discount + service.discount,
    daifaFreeTitle: titleOf(qcFee.discount, service.discount),
    videoFee: videoFee.discount,
    discount: savedOn(total) - savedOn(qcFee) - savedOn(daifaServiceFee) + stallDiscount,
  };
};
