import type { Fen } from '../../../../framework/api/records/money';
import type { FeeAmount, OrderFee } from '../../../../framework/api/records/order';

/** What the goods block says of a site's money. */
export interface GoodsFees {
  amount: Fen;
  /** Quality checks and the team's service, to be paid. */
  daifaFee: Fen;
  daifaFreeTitle: string;
  videoFee: Fen;
  /** What is saved on the goods: by the platform, and by their stalls. */
  discount: Fen;
}

const nothing: FeeAmount = { original: 0, discount: 0 };

const savedOn = ({ original, discount }: FeeAmount): Fen => original - discount;

const titleOf = (checks: Fen, service: Fen): string => {
  if (checks && service) return '质检和服务';
  if (checks) return '质检费';
  return service ? '服务费' : '';
};

/** `isInPostage`: the team shows its service fee there. */
export const goodsFees = (fee: OrderFee, stallDiscount: Fen, isInPostage = false): GoodsFees => {
  const { goodsTotal, qcFee, daifaServiceFee, videoFee, total } = fee;
  const service = isInPostage ? nothing : daifaServiceFee;
  return {
    amount: goodsTotal.original,
    daifaFee: qcFee.discount + service.discount,
    daifaFreeTitle: titleOf(qcFee.discount, service.discount),
    videoFee: videoFee.discount,
    discount: savedOn(total) - savedOn(qcFee) - savedOn(daifaServiceFee) + stallDiscount,
  };
};
