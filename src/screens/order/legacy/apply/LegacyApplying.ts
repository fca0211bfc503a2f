import { ApiClient } from '../../../../framework/api/ApiClient';
import type {
  LegacyOrder,
  LegacyRefundAction,
  LegacyRefundLine,
  LegacyTeamDetail,
} from '../../../../framework/api/records/legacyOrder';
import { RequestError } from '../../../../framework/api/RequestError';
import { RESPONSE_CODE } from '../../../../framework/api/responseCodes';
import { sendOnce } from '../../../../utils/common/sendOnce';
import { refundLines, type LegacyLine } from '../legacyLines';
import { sumOfChoice, type RefundSum } from '../parts/feeRows';
import { readLegacyOrder } from '../readLegacyOrder';
import type { LegacyChoice } from '../routes';
import { findLegacyApplication } from './findLegacyApplication';

interface Prepared {
  /** What would come back. */
  sum: RefundSum;
  /** Where returned goods go to. */
  address?: LegacyTeamDetail;
}

/** An application for chosen lines of an order, until it is handed in. */
export class LegacyApplying {
  /** The order that the buyer has chosen from. */
  private before?: LegacyOrder;

  constructor(
    private readonly type: LegacyRefundAction['type'],
    private readonly choice: LegacyChoice,
  ) {}

  async prepare(): Promise<Prepared> {
    const { orderId: order_id, goods, team } = this.choice;
    const order_info = goods.map(({ order_son_id, amount, goods_id, daifa_team_id }) => ({
      order_son_id,
      amount,
      goods_id,
      daifa_team_id,
    }));
    const [before, { data }, address] = await Promise.all([
      this.before ?? readLegacyOrder(order_id),
      ApiClient.order.getOrderCalRefundMoney({ order_id, order_info }),
      this.type === 'return' && team?.id ? ApiClient.order.getDaifaTeamDetail({ teamId: team.id }) : undefined,
    ]);
    this.before = before;
    return { sum: sumOfChoice(data, goods), address: address?.data };
  }

  /** Answers the application. One for the same pieces from a second phone is the same one. */
  handIn(
    action: LegacyRefundAction['action'],
    reasons: Omit<LegacyRefundLine, 'order_son_id' | 'amount'> = {},
  ): Promise<{ id: string }> {
    const { orderId, goods } = this.choice;
    const lines = goods.map(({ order_son_id, amount }) => ({ order_son_id, amount }));
    return sendOnce(
      async () => {
        await this.checkLines();
        const params = lines.map((line) => ({ ...line, ...reasons }));
        const { data } = await ApiClient.order.postBatchRefundAction({ action, type: this.type, params });
        return { id: String(data.id) };
      },
      async () => this.before && findLegacyApplication(this.before, await readLegacyOrder(orderId), goods),
      `${this.type} old order ${orderId} ${JSON.stringify(lines)}`,
    )();
  }

  /** The server takes whatever is left of a line: without this, two phones would get the money of twice the pieces. */
  private async checkLines(): Promise<void> {
    const now = refundLines(await readLegacyOrder(this.choice.orderId));
    const isAsBefore = (line: LegacyLine): boolean => {
      const current = now.find(({ order_son_id }) => order_son_id === line.order_son_id);
      return current?.amount === line.amount && current.status === line.status;
    };
    const chosen = new Set(this.choice.goods.map(({ order_son_id }) => order_son_id));
    const before = this.before ? refundLines(this.before).filter((line) => chosen.has(line.order_son_id)) : [];
    if (before.length === chosen.size && before.every(isAsBefore)) return;
    throw new RequestError({ message: '商品状态已变化，请返回重新选择', errorCode: RESPONSE_CODE.RESPONSE_ERROR });
  }
}
